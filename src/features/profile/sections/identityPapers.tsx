import { dayText } from '@/core/time/formatTime'
import { MediaStrip } from '@/kit/media/MediaStrip'
import type { IdentityPaper } from '@/services/hr/profile'
import type { ListEntry } from '@/services/hr/profileLists'
import { getName } from '@/services/hr/profileRights'
import { type Line, lineOf } from './lines'

type Paper = IdentityPaper | null | undefined

/** Only the card's number can be asked to change: HR copies the rest from the papers themselves. */
const fixed = (label: string, value?: string | null, more?: Line) =>
  lineOf('IdentityCard', value, { label, isFixed: true, ...more })

const issueLines = (paper: Paper, places?: ListEntry[]) => [
  fixed('Ngày cấp', dayText(paper?.issuedDate)),
  fixed('Nơi cấp', getName(places, paper?.placeId)),
  fixed('Có giá trị đến', dayText(paper?.expiredDate)),
]

const imageLine = (label: string, url?: string | null) =>
  fixed(label, undefined, { content: !!url && <MediaStrip items={[{ url, name: `${label}.png` }]} /> })

const BackImageCMND = (card: Paper) => imageLine('Ảnh mặt sau', card?.backImage)

export const CMND = (card: Paper, places?: ListEntry[]): Line[] => [
  lineOf('IdentityCard', card?.idNumber, { change: { typeChild: 1, childrenId: card?.id } }),
  ...issueLines(card, places),
  imageLine('Ảnh mặt trước', card?.frontImage),
  BackImageCMND(card),
]

/** Most people have none: one row says so. */
export const Passport = (passport: Paper, places?: ListEntry[]): Line[] => [
  fixed('Số hộ chiếu', passport?.idNumber),
  ...(passport ? issueLines(passport, places) : []),
]
