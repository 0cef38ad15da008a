import { run } from '#/core/operations/run';
import { useAsyncAction } from '#/core/state/useAsyncAction';
import { text } from '#/messages/text';
import { resendVoucherMail } from '#/models/orders/operations';
import { appNavigator } from '#/navigation/appNavigator';
import { LoadingButton } from '#/views/input/LoadingButton';

interface ResendMailButtonProps {
  readonly orderId: string;
  readonly fill: 'outline' | 'solid';
}

export function ResendMailButton({ orderId, fill }: ResendMailButtonProps) {
  const [resend, isSending] = useAsyncAction(async () => {
    const { msg } = await run(resendVoucherMail, orderId);
    appNavigator().showToast(msg);
  });
  return (
    <LoadingButton expand="block" fill={fill} isLoading={isSending} onClick={() => resend()}>
      {text('resend_email')}
    </LoadingButton>
  );
}
