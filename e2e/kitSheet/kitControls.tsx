/*
 * Builds a catalogue of interactive controls as a list of titled pieces, each with a render
 * function that returns live examples. Simple examples sit inline in the list, while those that
 * keep state go through small components, so their state stays apart from the other pieces.
 * Controls with no result to show share one empty handler; changes such as a selected tab or an
 * open dialog are held locally and go no further. Some inline render functions call useTheme, a
 * hook, so they must run while a React component renders.
 */
import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { ActionIconButtonWithLabel } from '~/app/atoms/ActionList/ActionIconButtonWithLabel';
import { ActionList } from '~/app/atoms/ActionList/ActionList';
import { useActionSheet } from '~/app/atoms/ActionSheet/useActionSheet';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { AppLinkTouchable } from '~/app/atoms/AppLink/AppLinkTouchable';
import { AppText } from '~/app/atoms/AppText/AppText';
import { AppTextInput, type AppTextInputProps } from '~/app/atoms/AppTextInput/AppTextInput';
import { BottomSheet } from '~/app/atoms/BottomSheet/BottomSheet';
import { ButtonList } from '~/app/atoms/ButtonList/ButtonList';
import { ButtonTabList } from '~/app/atoms/ButtonTabList/ButtonTabList';
import { ButtonTrashIcon } from '~/app/atoms/ButtonTrashIcon/ButtonTrashIcon';
import { ChoiceButton } from '~/app/atoms/ChoiceButton/ChoiceButton';
import { DeletionModal } from '~/app/atoms/DeletionModal/DeletionModal';
import { EraseTextButton } from '~/app/atoms/EraseTextButton/EraseTextButton';
import { FloatingActionButton } from '~/app/atoms/FloatingActionButton/FloatingActionButton';
import { FormReasonsModal } from '~/app/atoms/FormReasonsModal/FormReasonsModal';
import { IconButton } from '~/app/atoms/IconButton/IconButton';
import { InfoButton } from '~/app/atoms/InfoButton/InfoButton';
import { CrossIcon, InfoIcon, PlusIcon, StarIcon, TrashIcon } from '~/app/atoms/icons/interfaceIcons';
import { useModal } from '~/app/atoms/Modal/useModal';
import { ModalWithTitle } from '~/app/atoms/ModalWithTitle/ModalWithTitle';
import { PressableLabel } from '~/app/atoms/PressableLabel/PressableLabel';
import { AddButton } from '~/app/atoms/RoundButton/AddButton';
import { ToggleButton } from '~/app/atoms/ToggleButton/ToggleButton';
import { toast } from '~/core/errors/toast';
import type { ButtonVariant } from '~/core/theme/createTheme';

/**
 * Stands in wherever a control takes a handler but the example has no result to show. As a module
 * constant it is the same function on each render.
 */
const press = () => {};

/**
 * Describes the "Options" sheet in SlidingSheets, which gets an onPressBackdrop. The "Rest" sheet
 * gets none, so this sentence would not fit there.
 */
const hint = 'Drag it down, or press beside it.';

/**
 * At 84 characters this is too long for one line of ordinary text on a phone, so it shows how the
 * toast copes with a long message.
 */
const longMessage = 'The connection was lost. Please check your network, then try again in a few moments.';

/**
 * The variant name doubles as the title, so each button on the sheet names its own style. Typing
 * it as ButtonVariant makes a variant that is dropped from the theme fail the type check here.
 */
const FilledAndOutlined = ({ variant }: { variant: ButtonVariant }) => (
  <Row>
    <Half>
      <AppButton title={variant} variant={variant} onPress={press} />
    </Half>
    <Half>
      <AppButton title={variant} variant={variant} outline onPress={press} />
    </Half>
  </Row>
);

/**
 * The array is built when the module loads, before the Row, Half and ButtonIcon constants further
 * down have values. That works because they are only read inside render functions; placing their
 * JSX directly in an entry would throw at import.
 */
export const pieces: { title: string; render: () => ReactNode }[] = [
  {
    title: 'AppButton: filled, outlined',
    // The secondary variant appears once, without an outlined twin, so it does not go through
    // FilledAndOutlined. The overMedia pair sits on a dimmed background taken from the theme,
    // since its colours are meant for use over pictures and not over the plain page.
    render: () => (
      <>
        <FilledAndOutlined variant="primary" />
        <FilledAndOutlined variant="tertiary" />
        <FilledAndOutlined variant="destructive" />
        <AppButton title="secondary" variant="secondary" onPress={press} />
        <View style={{ paddingHorizontal: 12, backgroundColor: useTheme().colors.background.dimmer }}>
          <FilledAndOutlined variant="overMedia" />
        </View>
      </>
    ),
  },
  {
    title: 'AppButton: disabled, loading, small, with icons',
    // Disabled and loading buttons get no onPress, as there is nothing to press. ButtonIcon is
    // handed over as a component, not as an element, so that AppButton can give it the colour and
    // size that suit the button. The hook call for the link colour runs on each render, outside
    // any condition, which keeps the hook order stable.
    render: () => (
      <>
        <Row>
          <Half>
            <AppButton title="Disabled" disabled />
          </Half>
          <Half>
            <AppButton title="Disabled" outline disabled />
          </Half>
        </Row>
        <Row>
          <Half>
            <AppButton title="Loading" loading />
          </Half>
          <Half>
            <AppButton title="With an icon" LeftComponent={ButtonIcon} onPress={press} />
          </Half>
        </Row>
        <Row>
          <AppButton title="Small" buttonSize="SMALL" onPress={press} />
          <AppButton title="Small" buttonSize="SMALL" outline onPress={press} />
          <AppLinkTouchable text="A link" color={useTheme().colors.text.overPage} onPress={press} />
        </Row>
      </>
    ),
  },
  {
    title: 'PressableLabel, ChoiceButton',
    // The index picks the state of each answer: 0 is selected, 1 is plain and 2 is disabled. The
    // selection is fixed, because onSelect gets the empty handler; pressing the second answer
    // leaves the first one selected.
    render: () => (
      <>
        <PressableLabel label="Programs for you" onPress={press} />
        {['A friend told me', 'On television', 'Elsewhere'].map((answer, index) => (
          <ChoiceButton
            key={answer}
            isSelected={index === 0}
            disabled={index === 2}
            variant="overPage"
            onSelect={press}
          >
            {answer}
          </ChoiceButton>
        ))}
      </>
    ),
  },
  {
    title: 'Icon and round buttons: sizes, variants, loading, disabled',
    // Icons go in as component references, such as {PlusIcon}, and not as elements, which leaves
    // their size and colour to IconButton. The "as const" keeps the three sizes as literal types;
    // without it they would widen to string. The button labelled "Disabled" is given no onPress
    // instead of a disabled prop.
    render: () => (
      <>
        <Row>
          {(['big', 'medium', 'small'] as const).map(size => (
            <IconButton key={size} size={size} accessibilityLabel={size} onPress={press}>
              {PlusIcon}
            </IconButton>
          ))}
          <IconButton variant="secondary" accessibilityLabel="Info" onPress={press}>
            {InfoIcon}
          </IconButton>
          <IconButton loading accessibilityLabel="Loading" onPress={press}>
            {PlusIcon}
          </IconButton>
          <IconButton accessibilityLabel="Disabled">{PlusIcon}</IconButton>
        </Row>
        <Row>
          <AddButton
            size={56}
            withShadow
            color={useTheme().colors.background.buttonMain}
            iconColor={useTheme().colors.text.overButtonMain}
            onPress={press}
          />
          <InfoButton onPress={press} />
          <ButtonTrashIcon noPaddingMargin onPress={press} />
          <EraseTextButton onErase={press} />
        </Row>
      </>
    ),
  },
  { title: 'Selection buttons and switch', render: () => <Selections /> },
  { title: 'ActionList', render: () => <Actions /> },
  { title: 'Text inputs', render: () => <Inputs /> },
  { title: 'Dialogs', render: () => <Dialogs /> },
  { title: 'FloatingActionButton', render: () => <Floating /> },
  {
    title: 'BottomSheet',
    // Neither animated nor isOpened is passed, so this sheet is a fixed part of the layout with no
    // state behind it. The animated form is the next piece.
    render: () => (
      <BottomSheet>
        <AppButton title="Start" onPress={press} />
      </BottomSheet>
    ),
  },
  { title: 'BottomSheet, animated', render: () => <SlidingSheets /> },
];

/**
 * Margins do not collapse in React Native, so two stacked rows stand at least 12 apart, 6 from
 * each. Items that do not fit wrap onto a new line, with the same gap of 12 between lines.
 */
const Row = ({ children }: { children: ReactNode }) => (
  <View style={{ flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12, marginVertical: 6 }}>
    {children}
  </View>
);

/**
 * With flex 1 the width comes from the free space and not from the content, so two halves in a Row
 * stay equal whatever their titles. In a row 312 wide, the gap takes 12 and each half gets 150.
 */
const Half = ({ children }: { children: ReactNode }) => <View style={{ flex: 1 }}>{children}</View>;

/**
 * Translates between two prop names: the button passes maxSize, while the icon expects size. Here
 * the icon takes the full maximum.
 */
const ButtonIcon = ({ color, maxSize }: { color: string; maxSize: number }) => (
  <PlusIcon color={color} size={maxSize} />
);

/**
 * Each control is controlled from here: it shows the key held in state and reports a new one
 * through onChange. The initial keys, "week" and "woman", must match an entry in their lists, or
 * nothing would start out selected.
 */
function Selections() {
  const [period, setPeriod] = useState('week');
  const [gender, setGender] = useState('woman');
  // Both toggles read this one flag, the second one inverted, so on and off are visible side by
  // side. At the start "Reminders" is on and "Nothing" is off; pressing either swaps the two.
  const [isOn, setIsOn] = useState(true);
  return (
    <>
      <ButtonTabList
        tabList={[
          { key: 'week', title: 'Week' },
          { key: 'month', title: 'Month' },
          { key: 'year', title: 'Year' },
        ]}
        selectedTabKey={period}
        onChange={setPeriod}
      />
      <Row>
        <ButtonList
          buttonList={[
            { key: 'woman', title: 'Woman' },
            { key: 'man', title: 'Man' },
          ]}
          selectedButtonKey={gender}
          onChange={setGender}
        />
        <ToggleButton accessibilityLabel="Reminders" isToggled={isOn} onPress={() => setIsOn(!isOn)} />
        <ToggleButton accessibilityLabel="Nothing" isToggled={!isOn} onPress={() => setIsOn(!isOn)} />
      </Row>
    </>
  );
}

/**
 * Six labels share one icon, since the piece is about the layout of the list. The labels also
 * serve as React keys, so they must stay unique.
 */
function Actions() {
  const { colors } = useTheme();
  return (
    <ActionList>
      {['Seen', 'Plan', 'Favourite', 'Download', 'Note', 'Share'].map(label => (
        <ActionIconButtonWithLabel
          key={label}
          variant="secondary"
          label={label}
          textColor={colors.text.overPage}
          onPress={press}
        >
          {InfoIcon}
        </ActionIconButtonWithLabel>
      ))}
    </ActionList>
  );
}

function Inputs() {
  return (
    <View style={{ gap: 12 }}>
      <Input type="email" placeholder="E-mail" />
      <Input type="email" placeholder="E-mail" initialValue="lea@halvora.example" error="This address is not known" />
      <Input
        type="password"
        placeholder="Password"
        focusedPlaceholder="Password (8 characters min)"
        initialValue="secret"
      />
      <Input placeholder="First name" initialValue="Léa" editable={false} />
    </View>
  );
}

/**
 * Holds the text so that the field can be typed in without each example keeping its own state. The
 * initialValue is taken out before the spread, so it never reaches AppTextInput, and it counts
 * only on the first render. The remaining props are spread last, so a value or onChangeText given
 * by a caller would replace the local one.
 */
function Input({ initialValue = '', ...props }: AppTextInputProps & { initialValue?: string }) {
  const [value, setValue] = useState(initialValue);
  return <AppTextInput value={value} onChangeText={setValue} {...props} />;
}

/**
 * Three independent modal states drive the dialogs, so one can open over another. The deletion
 * dialog is nested inside the first one and opened from it; closing it changes only its own flag,
 * and the first dialog stays open beneath. Cancel and confirm lead to the same hideModal, so
 * nothing is deleted or sent, whichever is pressed.
 */
function Dialogs() {
  const info = useModal();
  const deletion = useModal();
  const reasons = useModal();
  // The action sheet is opened from within the first dialog, as is the error toast, which shows
  // how both behave while a modal is already on screen.
  const { onOpenActionSheet } = useActionSheet({ choices: [{ label: 'Share', onPress: press }, { label: 'Cancel' }] });
  return (
    <Row>
      <AppButton buttonSize="SMALL" title="Open a dialog" onPress={info.showModal} />
      <AppButton buttonSize="SMALL" title="Leave the program" onPress={reasons.showModal} />
      <ModalWithTitle
        title="Video quality"
        visible={info.isModalVisible}
        onRequestClose={info.hideModal}
        contentContainerStyle={{ gap: 12 }}
      >
        <AppButton title="Show a message" onPress={() => toast.showError(longMessage)} />
        <AppButton title="Choose an action" onPress={onOpenActionSheet} />
        <AppButton title="Delete it" variant="destructive" onPress={deletion.showModal} />
        <DeletionModal opened={deletion.isModalVisible} onCancel={deletion.hideModal} onSubmit={deletion.hideModal} />
      </ModalWithTitle>
      <FormReasonsModal
        title="Why do you leave?"
        testId="SHEET"
        isVisible={reasons.isModalVisible}
        cancelAction={reasons.hideModal}
        confirmAction={reasons.hideModal}
        reasons={[
          { id: 'NO TIME', translation: 'I have no time', analyticsReason: 'No time' },
          {
            id: 'OTHER',
            translation: 'Another reason',
            analyticsReason: 'Other',
            type: 'custom',
            placeholderInput: 'Tell us more',
            minimalLengthInput: 8,
          },
        ]}
      />
    </Row>
  );
}

/**
 * Both sheets stay mounted and only their isOpened flag changes, which leaves them in place to
 * animate in and out. The "Rest" button toggles its sheet, because without a backdrop handler the
 * only other way that this code closes it is the "Finish" button. The "Options" sheet closes from
 * its backdrop or from its own button.
 */
function SlidingSheets() {
  const sheet = useModal();
  const timer = useModal();
  // The fixed height gives the sheets an area to slide in. The negative margin widens that area by
  // 16 on each side, beyond the padding of a parent that has some.
  return (
    <View style={{ height: 360, marginHorizontal: -16 }}>
      <AppButton buttonSize="SMALL" title="Options" onPress={sheet.showModal} />
      <AppButton buttonSize="SMALL" title="Rest, without a backdrop" onPress={timer.toggleModal} />
      <BottomSheet animated smallPadding isOpened={timer.isModalVisible}>
        <AppButton title="Finish" onPress={timer.hideModal} />
      </BottomSheet>
      <BottomSheet animated isOpened={sheet.isModalVisible} onPressBackdrop={sheet.hideModal}>
        <AppText>{hint}</AppText>
        <AppButton title="Plan the program" onPress={sheet.hideModal} />
      </BottomSheet>
    </View>
  );
}

/**
 * The open state lives here and is lent to the button together with its setter, so the button
 * opens and closes itself through setIsOpen.
 */
function Floating() {
  const [isOpen, setIsOpen] = useState(false);
  // Fills in the empty handler, so each entry below needs only a label and an icon. Icons are
  // passed as finished elements here, unlike those of IconButton, so their size and colour must be
  // chosen on the spot.
  const action = (label: string, icon: ReactNode) => ({ label, icon, onPress: press });
  const color = useTheme().colors.text.components.IconButtonPrimary;
  return (
    <View style={{ height: 320 }}>
      <FloatingActionButton
        isOpen={isOpen}
        setIsOpen={setIsOpen}
        actions={[
          action('Recipes', <TrashIcon size={20} color={color} />),
          action('Videos', <CrossIcon size={18} color={color} />),
          action('Favourites', <StarIcon />),
        ]}
      />
    </View>
  );
}
