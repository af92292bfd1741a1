import { listOf, nullable, numeric, object, objects } from '@/core/persistence/shape';

export const guideShape = object({
  categories: objects,
  featured: objects,
  bookmarked: objects,
  programs: nullable(listOf(object())),
  programs_seen: listOf(nullable(numeric)),
});
