import { StackActions } from '@react-navigation/native'
import { galleryPages } from '@/kit/gallery/pages'
import { Row } from '@/kit/lists/Row'
import { Screen } from '@/kit/page/Screen'
import { navigation } from '@/navigation/navigate'
import { publishedPages } from '@/published/gallery/pages'

/** Pieces that need the services have their page in their feature's folder, among its routes. */
const featurePages = [
  { name: 'GalleryStructure', title: 'Chọn người và đơn vị' },
  { name: 'GalleryComments', title: 'Bình luận dưới một phiếu' },
  { name: 'GalleryThread', title: 'Bình luận dưới một bài viết' },
  { name: 'GalleryTickets', title: 'Thẻ và chi tiết phiếu' },
]

/** The way to the pages of the showcase. */
export default function GalleryScreen() {
  return (
    <Screen title="Bộ giao diện" scrolls isWhite>
      {[...galleryPages, ...publishedPages, ...featurePages].map(({ name, title }) => (
        <Row key={name} title={title} onPress={() => navigation.dispatch(StackActions.push(name))} />
      ))}
    </Screen>
  )
}
