import { Pager, type PagerProps } from '~/app/atoms/Pager/Pager';

type StepperPagesProps = Pick<PagerProps, 'children' | 'onPageSelected' | 'scrollEnabled' | 'ref'> & {
  /** The first page shown. From then on `setPage` of the reference turns pages. */
  currentStepIndex: number;
};

export const StepperPages = ({ currentStepIndex, ...pager }: StepperPagesProps) => (
  <Pager initialPage={currentStepIndex} {...pager} />
);
