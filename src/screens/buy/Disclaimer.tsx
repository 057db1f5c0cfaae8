import { Typography } from '@/components/design-system-ui';
import type { BuyService } from '@/core/messages/records/chains';
import { openLink } from '@/platform/links';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

function Link({ text, url }: { text: string; url: string }) {
  const { colorLink } = useQuilletTheme().qlThemes;
  return (
    <Typography.Text accessibilityRole="link" style={{ color: colorLink }} onPress={() => void openLink(url)}>
      {text}
    </Typography.Text>
  );
}

/** What the user is told before they leave the wallet. It stays in English. */
export function Disclaimer({ service: { name, url, termUrl, policyUrl, contactUrl } }: { service: BuyService }) {
  const { colorTextLight4 } = useQuilletTheme().qlThemes;
  return (
    <Typography.Text style={{ color: colorTextLight4, textAlign: 'justify' }}>
      {'You are now leaving Quillet for '}
      <Link text={name} url={url} />
      {`. Services related to card payments are provided by ${name}, a separate third-party platform. By proceeding and procuring services from ${name}, you acknowledge that you have read and agreed to ${name}'s `}
      <Link text="Term of service" url={termUrl} />
      {' and '}
      <Link text="Privacy Pollicy" url={policyUrl} />
      {` . For any question related to ${name}'s services, please visit ${name}'s `}
      <Link text="Support site" url={contactUrl} />
      {' .'}
    </Typography.Text>
  );
}
