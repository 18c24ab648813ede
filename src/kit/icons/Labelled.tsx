import { Platform, View, type ViewProps } from 'react-native'

/**
 * Something drawn that a screen reader has a word for: `<Labelled aria-label="Đã duyệt"><Tick /></Labelled>`. Phones
 * leave out a view that has nothing but a name. Alone on a page, an iPhone reads only what is `accessible`, which on
 * Android would take it out of the words of the button that it stands in.
 */
export const Labelled = (props: ViewProps & { 'aria-label': string }) => (
  <View role="img" collapsable={false} accessible={Platform.OS === 'ios'} {...props} />
)
