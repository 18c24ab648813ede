/*
 * Shows a text with the words that match a search marked by a background. Without a search the
 * content is drawn as it is.
 */
import { Fragment } from 'react'
import { Text as Span, type StyleProp, StyleSheet, type TextStyle } from 'react-native'
import { Text } from '@/kit/text/Text'
import { wordsOf } from './rowTexts'

type Props = { content: string; searchValue: string; stylesText: StyleProp<TextStyle>; numberOfLines?: number }

/**
 * A space follows each piece, found or not. Keys are indexes because a word can occur twice.
 */
export const HighlightedText = ({ content, searchValue, stylesText, numberOfLines = 1 }: Props) => (
  <Text style={stylesText} numberOfLines={numberOfLines}>
    {searchValue
      ? wordsOf(content, searchValue).map(({ word, isFound }, index) => (
          <Fragment key={index}>{isFound ? <Span style={styles.found}>{word}</Span> : word} </Fragment>
        ))
      : content}
  </Text>
)

const styles = StyleSheet.create({ found: { backgroundColor: '#FED78D' } })
