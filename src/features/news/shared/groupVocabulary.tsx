/*
 * Turns the codes of a group into labels and its avatar or type into a picture. Each lookup has a
 * fallback, so a missing or unknown code still shows something. Both ways to a picture end in
 * `checkName`, which alone picks the artwork.
 */
import { IconGroups } from '@/kit/icons/sets/IconGroups'
import { type ForumGroup, GroupPrivacy, ThreadPermission } from '@/services/ic/group'

type Code = number | null | undefined

/**
 * Here 0 counts as missing, and every other code but `open` reads as closed.
 */
export const checkType = (type: Code) =>
  !type ? 'Không lấy được dữ liệu' : type === GroupPrivacy.open ? 'NHÓM MỞ' : 'NHÓM KÍN'

/**
 * The position is the code, so the order must stay.
 */
const typeNames = ['Chọn loại', 'Dự án - Công việc', 'Thảo luận chung', 'Sở thích -  Thể thao', 'Tin tức - Hướng dẫn']
/**
 * A missing code becomes -1, where the array has nothing, and gets the default name; 0 is a real
 * entry.
 */
export const checkTypeGoup = (contentType: Code) => typeNames[contentType ?? -1] ?? 'Nhóm mặc định'

export const checkCreateThread = (createThreadType: Code) =>
  createThreadType === ThreadPermission.admins ? 'Quản trị viên' : 'Cho phép mọi thành viên được tạo chủ đề '

/**
 * A `Map` finds only its own keys, where a plain object would also answer to `constructor`.
 */
const avatars = new Map(
  Object.entries({
    sport: IconGroups.Sports,
    document: IconGroups.Document,
    communicate: IconGroups.Comunicate,
    tag: IconGroups.Tag,
    group: IconGroups.Groups,
    'customer-service': IconGroups.Customer_Service,
    house: IconGroups.House,
    beach: IconGroups.Beach,
    teacher: IconGroups.Teacher,
    building: IconGroups.Building,
    money: IconGroups.Money,
    books: IconGroups.Book,
    information: IconGroups.Infomation,
    cup: IconGroups.Cup,
    speaker: IconGroups.Speaker,
    none: IconGroups.CreateAvatar,
  }),
)

/** The avatars that can be chosen for a group. */
export const avatarKeys = [...avatars.keys()].filter(key => key !== 'none')

export function checkName(avatar: string | null | undefined, size: number) {
  const Artwork = avatars.get(avatar ?? '') ?? IconGroups.Speaker
  return <Artwork size={size} />
}

// Sports have the information sign and news the trophy: that is how people know their older groups.
const typeAvatars = ['speaker', 'document', 'group', 'information', 'sport']
/**
 * No type counts as 0, the speaker. A type beyond the list, such as 9, gives `undefined`, and
 * `checkName` then falls back to the speaker too.
 */
export const checkContentType = (contentType: Code, size: number) => checkName(typeAvatars[contentType ?? 0], size)

type GroupPictureProps = { group?: Pick<ForumGroup, 'avatar' | 'contentType'>; size: number }

/** Its own avatar, or else the artwork of its type. */
export const GroupPicture = ({ group, size }: GroupPictureProps) =>
  group?.avatar ? checkName(group.avatar, size) : checkContentType(group?.contentType, size)
