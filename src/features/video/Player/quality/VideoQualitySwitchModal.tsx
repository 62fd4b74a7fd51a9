import { useLingui } from '@lingui/react';
import { ModalWithTitle } from '~/app/atoms/ModalWithTitle/ModalWithTitle';
import { RadioList } from '~/app/atoms/RadioList/RadioList';
import type { Quality, Rendition } from './videoQuality';

type VideoQualitySwitchModalProps = {
  isVisible: boolean;
  hide: () => void;
  renditions: Rendition[];
  currentQuality: Quality;
  onSelectQuality: (quality: Quality) => void;
};

export function VideoQualitySwitchModal({
  isVisible,
  hide,
  renditions,
  currentQuality,
  onSelectQuality,
}: VideoQualitySwitchModalProps) {
  const { i18n } = useLingui();
  function choose(key: string) {
    onSelectQuality(key === 'auto' ? key : Number(key));
    hide();
  }
  return (
    <ModalWithTitle title={i18n._('Video quality')} visible={isVisible} onRequestClose={hide}>
      <RadioList
        radioList={renditions.map(({ quality, label }) => ({ key: String(quality), title: label }))}
        selectedButtonKey={String(currentQuality)}
        onChange={choose}
        style={{ alignSelf: 'stretch' }}
      />
    </ModalWithTitle>
  );
}
