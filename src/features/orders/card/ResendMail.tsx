import { run } from '#/core/operations/run';
import { useWork } from '#/core/state/useWork';
import { text } from '#/messages/text';
import { resendVoucherMail } from '#/models/orders/operations';
import { appNavigator } from '#/navigation/appNavigator';
import { WorkButton } from '#/views/input/WorkButton';

interface ResendMailProps {
  readonly orderId: string;
  readonly fill: 'outline' | 'solid';
}

/** The mail that came with an order has its gift cards as well. */
export function ResendMail({ orderId, fill }: ResendMailProps) {
  const [resend, isSending] = useWork(async () => {
    const { msg } = await run(resendVoucherMail, orderId);
    appNavigator().showToast(msg);
  });
  return (
    <WorkButton expand="block" fill={fill} isRunning={isSending} onClick={() => resend()}>
      {text('resend_email')}
    </WorkButton>
  );
}
