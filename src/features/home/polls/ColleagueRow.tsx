import type { ReactNode } from 'react'
import { Row } from '@/kit/lists/Row'
import { AvatarCustom } from '@/kit/people/AvatarDefault'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { getAvatarDefault } from '@/services/avatars'
import type { ListedColleague } from '@/services/hr/colleague'

export function ColleagueRow({ colleague, children }: { colleague: ListedColleague; children: ReactNode }) {
  const { zeniId, fullName, mainPosition } = colleague
  const { jobtitleName, departmentName } = { ...mainPosition, ...colleague }
  return (
    <Row
      left={<AvatarCustom userInfo={{ name: fullName, picture: getAvatarDefault(zeniId) }} size={40} />}
      title={<Text preset="App/Body/14 - Semi Bold" numberOfLines={1} text={fullName} />}
      text={
        <Text
          color={colors.text.tertiary}
          numberOfLines={1}
          text={[jobtitleName, departmentName].filter(Boolean).join(' - ')}
        />
      }
    >
      {children}
    </Row>
  )
}
