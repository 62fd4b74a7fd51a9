export type Reason = {
  /** Unique in its list. */
  id: string;
  translation: string;
  /** The English wording that is sent, whatever the user's language. */
  analyticsReason: string;
  /** "custom" opens a field for a free text. */
  type?: 'custom';
  placeholderInput?: string;
  minimalLengthInput?: number;
};

export type ReasonsAnswer = { selectedReasonId: string | null; explanation?: string };

type AnswerToReasons = ReasonsAnswer & { reasons: readonly Reason[] };

/** The text that stands for an answer in what the owner sends. */
export function getReason({ selectedReasonId, explanation, reasons }: AnswerToReasons) {
  const reason = reasons.find(({ id }) => id === selectedReasonId);
  if (!reason) return null;
  if (reason.type !== 'custom' || !explanation) return reason.analyticsReason;
  return `${reason.analyticsReason} : ${explanation}`;
}

export function getIsActionDisabled({
  selectedReasonId,
  explanation = '',
  reasons,
  skipDisableWhenNullReason = false,
}: AnswerToReasons & { skipDisableWhenNullReason?: boolean }) {
  const reason = reasons.find(({ id }) => id === selectedReasonId);
  if (!reason) return !skipDisableWhenNullReason;
  return reason.type === 'custom' && explanation.length < (reason.minimalLengthInput ?? 0);
}
