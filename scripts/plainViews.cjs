/**
 * For the web: a `<View>` that has nothing but a style becomes the kit's `PlainView`. That is decided here and not
 * while it runs, where a view that changed its kind would lose the state of all that is in it.
 */
module.exports = ({ types }) => ({
  visitor: {
    Program(program, { filename }) {
      if (/node_modules|PlainView/.test(filename)) return
      if (program.scope.getBinding('View')?.path.parent.source?.value !== 'react-native') return
      let plain
      program.traverse({
        JSXElement({ node: { openingElement, closingElement } }) {
          if (openingElement.name.name !== 'View') return
          if (!openingElement.attributes.every(({ name }) => ['style', 'key', 'aria-hidden'].includes(name?.name)))
            return
          plain ??= program.scope.generateUid('PlainView')
          for (const tag of [openingElement, closingElement]) if (tag) tag.name = types.jsxIdentifier(plain)
        },
      })
      if (!plain) return
      const name = types.importSpecifier(types.identifier(plain), types.identifier('PlainView'))
      program.unshiftContainer('body', types.importDeclaration([name], types.stringLiteral('@/kit/PlainView')))
      program.scope.crawl()
    },
  },
})
