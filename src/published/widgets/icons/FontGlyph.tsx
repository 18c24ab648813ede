import { Icon, type IconName, iconNamed } from '@/kit/icons/Icon'

/** Glyph names of the icon fonts, drawn with the kit's icons. */
const names: Record<string, IconName> = {
  'expand-more': 'chevron_down',
  'expand-less': 'chevron_up',
  comments: 'message_chat_square',
  font: 'type',
  'font-awesome': 'flag_01',
  'account-circle': 'user_circle',
  alarm: 'alarm_clock',
  apps: 'dots_grid',
  attachment: 'paperclip',
  autorenew: 'refresh_cw_01',
  close: 'x_close',
  layers: 'layers_three',
  star: 'star_01',
}

/** Nothing, in its place, for a glyph that nobody knows. */
export const FontGlyph = ({ name = '', size, color }: { name?: string; size: number; color?: string }) => (
  <Icon
    name={Object.hasOwn(names, name) ? names[name] : iconNamed(name.replaceAll('-', '_'))}
    size={size}
    color={color}
    containerStyle={{ width: size, height: size }}
  />
)
