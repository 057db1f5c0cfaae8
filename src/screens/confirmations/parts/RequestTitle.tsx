/*
 * Renders a centred title with an optional description under it. Both sit in a fragment, so they
 * become direct children of the parent's layout, and a gap set there falls between them too.
 */
import { Typography } from '@/components/design-system-ui';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

/** What is being asked for, in the middle of the popup. */
export function RequestTitle({ title, description }: { title: string; description?: string }) {
  const { colorTextLight1, colorTextTertiary } = useQuilletTheme().qlThemes;
  return (
    <>
      <Typography.Title level={4} style={{ color: colorTextLight1, textAlign: 'center' }}>
        {title}
      </Typography.Title>
      {!!description && (
        <Typography.Text style={{ color: colorTextTertiary, textAlign: 'center' }}>{description}</Typography.Text>
      )}
    </>
  );
}
