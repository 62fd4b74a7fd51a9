type SubmitProps = { isSubmitting?: boolean; onSubmit: () => void };

/** What a dialog's confirm button gets from the dialog. */
export const getActionPropsFromSubmitProps = ({ isSubmitting, onSubmit }: SubmitProps) => ({
  loading: isSubmitting,
  onPress: onSubmit,
});
