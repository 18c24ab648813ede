import { StyleSheet } from 'react-native'
import { serviceOrigin } from '@/core/hosts'
import { PdfView } from '@/kit/media/PdfView'
import { StateView } from '@/kit/states/StateView'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { cacheNameOf, isPdf } from './sources'

export const ViewPdf = ({ url }: { url: string }) =>
  isPdf(url) ? (
    <PdfView url={url} keptAs={cacheNameOf(url)} />
  ) : (
    <StateView icon="file_other" title="Tài liệu này không phải tệp PDF" />
  )

/** Outside production only the address shows; the sandbox, the one service without https, gets the document too. */
export const ViewPdfDevelop = ({ url }: { url: string }) => (
  <>
    <Text preset="App/Caption/12 - Regular" numberOfLines={1} style={styles.line} text={`ViewPdfDevelop ${url}`} />
    {serviceOrigin('ic').startsWith('http:') && <ViewPdf url={url} />}
  </>
)

const styles = StyleSheet.create({ line: { color: colors.text.tertiary, paddingHorizontal: 16, paddingVertical: 4 } })
