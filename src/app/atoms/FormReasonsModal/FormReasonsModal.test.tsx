import { act, screen, userEvent } from '@testing-library/react-native';
import { renderInKit } from '~/test/renderInKit';
import { FormReasonsModal } from './FormReasonsModal';
import { getIsActionDisabled, getReason, type Reason } from './reasons';

const reasons: Reason[] = [
  { id: 'NO TIME', translation: 'Je n’ai pas le temps', analyticsReason: 'No time' },
  { id: 'OTHER', translation: 'Autre', analyticsReason: 'Other', type: 'custom', minimalLengthInput: 8 },
  { id: 'FREE', translation: 'Dis-nous', analyticsReason: 'Free', type: 'custom' },
];

function renderForm(confirmAction = jest.fn()) {
  const cancelAction = jest.fn();
  renderInKit(
    <FormReasonsModal
      title="Pourquoi ?"
      testId="LEAVE"
      reasons={reasons}
      isVisible
      confirmAction={confirmAction}
      cancelAction={cancelAction}
    />,
  );
  return { confirmAction, cancelAction };
}

const confirm = () => userEvent.press(screen.getByTestId('Confirm-LEAVE'));

it('sends a complete answer only', async () => {
  const { confirmAction } = renderForm();
  await confirm();

  await userEvent.press(screen.getByText('Autre'));
  expect(screen.getByText('Minimum 8 characters')).toBeVisible();
  await userEvent.type(screen.getByTestId('reason-input-OTHER'), 'Too har');
  await confirm();
  expect(confirmAction).not.toHaveBeenCalled();

  await userEvent.type(screen.getByTestId('reason-input-OTHER'), 'd');
  await confirm();
  expect(confirmAction.mock.calls).toEqual([[{ selectedReasonId: 'OTHER', explanation: 'Too hard' }]]);
});

it('forgets the text with the choice, and the choice on a second press or when cancelled', async () => {
  const { confirmAction, cancelAction } = renderForm();
  await userEvent.press(screen.getByText('Dis-nous'));
  await userEvent.type(screen.getByTestId('reason-input-FREE'), 'Bye');
  await userEvent.press(screen.getByText('Autre'));
  await userEvent.press(screen.getByText('Dis-nous'));
  expect(screen.getByTestId('reason-input-FREE')).toHaveDisplayValue('');

  await userEvent.press(screen.getByText('Dis-nous'));
  await confirm();
  await userEvent.press(screen.getByText('Dis-nous'));
  await userEvent.press(screen.getByRole('button', { name: 'Close' }));
  await confirm();
  expect(cancelAction).toHaveBeenCalledTimes(1);
  expect(confirmAction).not.toHaveBeenCalled();
});

it('skips once, and stays as it was when that fails', async () => {
  let fail = () => {};
  const { confirmAction } = renderForm(
    jest.fn(
      () =>
        new Promise((_, reject) => {
          fail = () => reject(new Error('offline'));
        }),
    ),
  );
  await userEvent.press(screen.getByText('Je n’ai pas le temps'));
  const skip = screen.getByRole('button', { name: 'Skip' });
  await userEvent.press(skip);
  await userEvent.press(skip);
  expect(confirmAction.mock.calls).toEqual([[null]]);

  await act(async () => fail());
  expect(screen.getByText('Skip')).toBeVisible();
  expect(screen.getByTestId('reason-NO TIME')).toBeChecked();
});

it.each([
  { selectedReasonId: null, reason: null, isDisabled: true },
  { selectedReasonId: 'GONE', reason: null, isDisabled: false, skipDisableWhenNullReason: true },
  { selectedReasonId: 'NO TIME', explanation: 'unused', reason: 'No time', isDisabled: false },
  { selectedReasonId: 'FREE', reason: 'Free', isDisabled: false },
  { selectedReasonId: 'OTHER', explanation: 'Too hard', reason: 'Other : Too hard', isDisabled: false },
])('reads $selectedReasonId as $reason', ({ reason, isDisabled, ...answer }) => {
  expect(getReason({ ...answer, reasons })).toBe(reason);
  expect(getIsActionDisabled({ ...answer, reasons })).toBe(isDisabled);
});
