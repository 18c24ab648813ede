import { BusinessCardIcons } from '../icons/BusinessCardIcons'
import { ColorIcons } from '../icons/ColorIcons'
import { Icons } from '../icons/Icons'
import { Illustrations } from '../icons/Illustrations'
import { ModuleColorIcons } from '../icons/ModuleColorIcons'
import { Screen } from '../page/Screen'
import { IconSet } from './examples/IconSet'

const sets = { ColorIcons, ModuleColorIcons, Illustrations, BusinessCardIcons, Icons }

export default function IconsPage() {
  return (
    <Screen title="Biểu tượng" scrolls isWhite>
      {Object.entries(sets).map(([title, icons]) => (
        <IconSet key={title} title={title} icons={icons} />
      ))}
    </Screen>
  )
}
