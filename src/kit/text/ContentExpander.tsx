import { useEffect, useState } from 'react'
import { ActivityIndicator, View } from 'react-native'
import { Pressable } from '../buttons/Pressable'
import { SafeHtml } from '../html/SafeHtml'
import { settingApp } from '../settingApp'
import { Text } from './Text'

type ContentExpanderProps = {
  value?: string | null
  /** How high it is before it is opened. */
  options?: { limit?: number }
  contentWidth?: number
  /** Otherwise `value` is plain text. */
  renderHTML?: boolean
  /** Drawn with the page, not a second after it. */
  isAtOnce?: boolean
}

/** A text of which only the beginning shows until somebody wants the rest. */
export function ContentExpander({ value, options, contentWidth, renderHTML = true, isAtOnce }: ContentExpanderProps) {
  const [isLoading, setIsLoading] = useState(!isAtOnce)
  const [isExpanded, setIsExpanded] = useState(false)
  const [height, setHeight] = useState(0)
  useEffect(() => {
    if (isAtOnce) return
    const timer = setTimeout(() => setIsLoading(false), (value?.length ?? 0) > 100 ? 1200 : 1000)
    return () => clearTimeout(timer)
  }, [])
  const limit = options?.limit
  const isLong = !!limit && height > limit
  if (isLoading) return <ActivityIndicator size="small" color={settingApp.blueSky} accessibilityLabel="Đang tải" />
  return (
    <View>
      <View style={{ width: contentWidth, overflow: 'hidden', maxHeight: isExpanded ? undefined : limit }}>
        <View onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
          {renderHTML ? <SafeHtml html={value} /> : <Text text={value ?? ''} />}
        </View>
      </View>
      {isLong && (
        <Pressable
          aria-expanded={isExpanded}
          onPress={() => setIsExpanded(!isExpanded)}
          style={{ alignSelf: 'flex-start' }}
        >
          <Text
            color={settingApp.blue500}
            style={{ fontSize: settingApp.txt_12 }}
            text={isExpanded ? 'Rút gọn' : 'Xem thêm'}
          />
        </Pressable>
      )}
    </View>
  )
}
