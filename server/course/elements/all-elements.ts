/*
 * Maps each assessment's item number to its elements and finds single elements by id.
 */
import { SHOES } from '../shoe-test.ts';
import { TILL } from '../till.ts';
import type { Element } from './element.ts';
import { finalTest } from './final-test.ts';
import { practice } from './practice.ts';
import { shoeTestElements } from './shoe-test.ts';

const ELEMENTS: Record<number, Element[]> = {
  [TILL.practice]: practice,
  [TILL.finalTest]: finalTest,
  [SHOES.test]: shoeTestElements,
};

/** What an assessment asks, in its order. */
export const elementsOf = (item: number): Element[] => ELEMENTS[item] ?? [];

/**
 * Searches all assessments and returns the first match, so an id has to be unique across them, not
 * just within one.
 */
export const elementWithId = (id: number): Element | undefined =>
  Object.values(ELEMENTS)
    .flat()
    .find((element) => element.id === id);
