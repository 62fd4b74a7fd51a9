/** Times are reported as "HH:mm". */
export type IOSTimePickerProps = {
  width: number;
  initialValue: Date;
  onTimeChange: (time: string) => void;
};

export type AndroidTimePickerProps = {
  initialValue: Date;
  onSubmit: (time: string) => void;
  onCancel: () => void;
};
