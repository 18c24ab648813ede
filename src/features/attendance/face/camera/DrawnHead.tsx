import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Button } from '@/kit/buttons/Button'
import { useNoSecondTap } from '@/kit/buttons/useNoSecondTap'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { veil } from '../DarkPage'
import { filmOf, movingFace, type Pose } from './movingFace'
import type { StandInProps } from './standIn'

const poses: Record<string, Pose> = {
  'Quay trái': { turn: -40 },
  'Nhìn thẳng': {},
  'Quay phải': { turn: 40 },
  'Mỉm cười': { smile: 1 },
  'Nhắm mắt': { eyes: 0 },
  Nghiêng: { lean: 12 },
}

/** Puts a drawing before the real detector, and buttons to move it. */
export default function DrawnHead({ film, onFilm }: StandInProps) {
  const [pose, setPose] = useState('Nhìn thẳng')
  useNoSecondTap(!!film)
  const picture = useRef('')
  picture.current = movingFace(poses[pose]!)
  return (
    <View style={styles.box}>
      <Text
        color={colors.baseWhite}
        style={styles.label}
        text={film ? 'Bản dùng thử: hình vẽ đang thay cho máy ảnh' : 'Bản dùng thử: không có máy ảnh?'}
      />
      {film && (
        <View style={styles.poses}>
          {Object.keys(poses).map(name => (
            <Button
              key={name}
              text={name}
              size="32"
              hierarchy={name === pose ? 'primary' : 'secondary-gray'}
              aria-pressed={name === pose}
              onPress={() => setPose(name)}
              style={styles.pose}
            />
          ))}
        </View>
      )}
      <Button
        text={film ? 'Dùng máy ảnh thật' : 'Dùng khuôn mặt vẽ'}
        size="32"
        hierarchy="secondary-gray"
        onPress={() => onFilm(film ? undefined : { open: () => filmOf(() => picture.current) })}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  box: { alignSelf: 'stretch', gap: 8, padding: 12, borderRadius: 12, backgroundColor: veil },
  label: { fontSize: 12, lineHeight: 18, textAlign: 'center' },
  poses: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  pose: { flexGrow: 1, flexBasis: '30%', paddingHorizontal: 0 },
})
