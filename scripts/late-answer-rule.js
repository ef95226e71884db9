/**
 * Behind an `await`, the user may be elsewhere, or want something else by now. So nobody navigates there,
 * and a service of the whole app writes no field of its own, unless
 *
 * - the answer came through a turn (`await current(…)`, see core/requests/turns.ts), or
 * - an `if` compares what is wanted now with what was wanted then.
 *
 * What takes a flag back in a `finally` is free.
 */

/** @typedef {any} Node The nodes of TypeScript's parser have no types here. */

const FUNCTIONS = ['FunctionDeclaration', 'FunctionExpression', 'ArrowFunctionExpression'];
const NAVIGATIONS = ['navigate', 'navigateByUrl', 'goBack', 'navigateToActivity', 'launchCourse'];
const WRITES_OF_SIGNALS = ['set', 'update'];

/** @param {Node} node @returns {boolean} */
const isOfThis = (node) =>
  node.type === 'MemberExpression' &&
  (node.object.type === 'ThisExpression' || isOfThis(node.object));

/** @param {Node} node */
const nameOf = (node) => node?.property?.name ?? node?.name;

/**
 * Whether it compares two things, not one with a fixed value.
 * @param {Node} test
 * @returns {boolean}
 */
function comparesWishes(test) {
  if (test.type === 'LogicalExpression') {
    return comparesWishes(test.left) || comparesWishes(test.right);
  }
  return (
    test.type === 'BinaryExpression' &&
    ['===', '!=='].includes(test.operator) &&
    [test.left, test.right].every(
      (side) => side.type !== 'Literal' && side.type !== 'UnaryExpression',
    )
  );
}

/** @param {Node} statement */
const leaves = (statement) =>
  ['ReturnStatement', 'ThrowStatement'].includes(
    (statement.type === 'BlockStatement' ? statement.body.at(-1) : statement)?.type,
  );

/** @param {Node} classNode */
function isServiceOfApp(classNode) {
  const service = classNode.decorators?.find(
    (/** @type {Node} */ one) => nameOf(one.expression.callee) === 'Service',
  );
  return !!service && service.expression.arguments.length === 0;
}

/** @param {Node} classNode @param {string} maker The fields that a function such as `signal` has made. */
const fieldsMadeBy = (classNode, maker) =>
  new Set(
    classNode.body.body
      .filter((/** @type {Node} */ one) => nameOf(one.value?.callee) === maker)
      .map((/** @type {Node} */ one) => nameOf(one.key)),
  );

/** @type {import('eslint').Rule.RuleModule} */
export const lateAnswerRule = {
  meta: {
    type: 'problem',
    schema: [],
    messages: {
      write: 'The user may want something else by now: let the answer come through a turn.',
      navigation: 'The user may be elsewhere by now: let the answer come through a turn.',
    },
  },
  create(context) {
    const keys = context.sourceCode.visitorKeys;

    /** @param {Node} classNode */
    function checkClass(classNode) {
      const writes = isServiceOfApp(classNode);
      const signals = fieldsMadeBy(classNode, 'signal');
      const turns = fieldsMadeBy(classNode, 'injectTurns');

      /** @param {Node} call Whether it's `current(…)` after `const current = this.nextStart()`. */
      function isTurn(call) {
        if (call.type !== 'CallExpression') return false;
        const maker = call.callee.type === 'Identifier' ? valueOf(call.callee) : call.callee;
        return maker?.type === 'CallExpression' && turns.has(nameOf(maker.callee));
      }

      /** @param {Node} name What a constant stands for. */
      function valueOf(name) {
        let scope = context.sourceCode.getScope(name);
        while (scope.upper && !scope.set.has(name.name)) scope = scope.upper;
        return /** @type {Node} */ (scope.set.get(name.name)?.defs[0]?.node)?.init;
      }

      /** @param {Node} node */
      function faultOf(node) {
        if (node.type === 'CallExpression' && node.callee.type === 'MemberExpression') {
          const { object, property } = node.callee;
          if (NAVIGATIONS.includes(property.name) && object.type !== 'ThisExpression') {
            return 'navigation';
          }
          const [value] = node.arguments;
          const compares = value?.body?.test && comparesWishes(value.body.test);
          const setsSignal =
            !compares && WRITES_OF_SIGNALS.includes(property.name) && isOfThis(object);
          return writes && setsSignal && signals.has(nameOf(object)) ? 'write' : undefined;
        }
        const written =
          node.type === 'AssignmentExpression'
            ? node.left
            : node.type === 'UpdateExpression' && node.argument;
        return writes && written && isOfThis(written) ? 'write' : undefined;
      }

      /**
       * Goes through the code in the order in which it runs. Answers whether what follows is late.
       * @param {Node} node
       * @param {boolean} isLate
       * @returns {boolean}
       */
      function walk(node, isLate) {
        if (node.type === 'IfStatement') {
          const afterTest = walk(node.test, isLate);
          const compares = comparesWishes(node.test);
          const afterThen = walk(node.consequent, afterTest && !compares);
          const afterElse = node.alternate ? walk(node.alternate, afterTest) : afterTest;
          if (leaves(node.consequent)) return afterElse && !compares;
          return afterThen || afterElse;
        }
        if (node.type === 'TryStatement') {
          const afterBlock = walk(node.block, isLate);
          const afterHandler = node.handler ? walk(node.handler, afterBlock) : afterBlock;
          return afterBlock || afterHandler;
        }
        if (FUNCTIONS.includes(node.type)) {
          walk(node.body, isLate);
          return isLate;
        }
        let late = isLate;
        const parts = keys[node.type] ?? [];
        // What is assigned is there before it's written.
        for (const key of node.type === 'AssignmentExpression' ? ['right', 'left'] : parts) {
          for (const part of [node[key]].flat()) if (part?.type) late = walk(part, late);
        }
        if (node.type === 'AwaitExpression') return !isTurn(node.argument);
        const messageId = late && faultOf(node);
        if (messageId) context.report({ node, messageId });
        return late;
      }

      for (const member of classNode.body.body) if (member.value) walk(member.value, false);
    }

    return { ClassDeclaration: checkClass };
  },
};
