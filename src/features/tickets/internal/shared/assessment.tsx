import { StyleSheet, View } from 'react-native'
import { SvgCP } from '@/kit/icons/sets/SvgCP'
import { settingApp } from '@/kit/settingApp'
import { Text } from '@/kit/text/Text'
import type { TFTicket } from '@/services/tasks/internalRequest'
import { TFAssessType } from '@/services/tasks/internalRequestRules'

export const assessmentIcons: Record<number, typeof SvgCP.iconNONE> = {
  [TFAssessType.EXCELLENT]: SvgCP.iconEXCELLENT,
  [TFAssessType.POSSIBLE]: SvgCP.iconPOSSIBLE,
  [TFAssessType.POSITIVE]: SvgCP.iconPOSITIVE,
  [TFAssessType.OTHER]: SvgCP.iconOTHER,
}

/** The assessment that a request was completed with. One of an unknown type shows nothing. */
export function accessType(assessContent: TFTicket['assessContent']) {
  const Picture = assessContent ? assessmentIcons[assessContent.type] : SvgCP.iconNONE
  if (!Picture) return <View />
  return (
    <View style={styles.block}>
      <Picture />
      <Text
        preset={assessContent ? 'App/Body/14 - Semi Bold' : 'App/Body/14 - Regular'}
        color={assessContent ? settingApp.colorText : settingApp.colorDisable}
        text={assessContent ? assessContent.content : 'Không có nhận xét cho phiếu góp ý này'}
        style={styles.text}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: 8 },
  text: { textAlign: 'center' },
})
