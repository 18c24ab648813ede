import { useState } from 'react'
import { goBack } from '@/navigation/navigate'
import { ButtonAction } from '@/published/kit/buttons/ButtonAction'
import { Container } from '@/published/kit/page/Container'
import { Header } from '@/published/kit/page/Header'
import { Div } from '../Div'
import { ItemList } from '../lists/ItemList'
import { SearchBar } from '../lists/SearchBar'
import { LoremIpsum } from '../text/LoremIpsum'
import { colors } from '../tokens'

const places = ['Cửa hàng Lê Lợi', 'Cửa hàng Ninh Kiều', 'Kho Sóng Thần']

/** A page from the pieces that came before `Screen`. */
export default function FramesPage() {
  const [query, setQuery] = useState('')
  const [chosen, setChosen] = useState(places[0])
  return (
    <Container background="grey">
      <Header title="Container" onClose={goBack} />
      <Div bg={colors.background.primary} pb={8}>
        <SearchBar searchText={query} onSearch={setQuery} onClearSearch={() => setQuery('')} />
      </Div>
      <Div flex={1} p={16} g={16}>
        <Div bg={colors.background.primary} rounded={12} ps={16}>
          {places
            .filter(place => place.includes(query))
            .map(place => (
              <ItemList
                key={place}
                item={place}
                isSelected={place === chosen}
                onPress={() => setChosen(place)}
                borderStyle={{ minHeight: 48 }}
              />
            ))}
        </Div>
        <LoremIpsum words={40} />
      </Div>
      <ButtonAction text="Xong" onPress={goBack} />
    </Container>
  )
}
