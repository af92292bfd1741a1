/*
 * Describes the shapes of the guide's stored lists and of the answers kept by module.
 */
import { listOf, mapOf, nullable, numeric, object, objects } from '@/core/persistence/shape';

export const guideShape = object({
  categories: objects,
  featured: objects,
  bookmarked: objects,
  programs: nullable(listOf(object())),
  programs_seen: listOf(nullable(numeric)),
});

/**
 * Serves both the opened and the changed record.
 */
const progress = object({ data: object() });

export const answersShape = mapOf(object({ opened: progress, record: progress }, ['opened', 'record']));
