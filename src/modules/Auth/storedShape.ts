/*
 * Describes the shape expected of the persisted auth state.
 */
import { nullable, object, type Shapes, text } from '@/core/persistence/shape';

/**
 * `user` is nullable because the reducer starts with null and returns to it on sign-out. Of a
 * stored user, only the token is described.
 */
export const authShapes: Shapes = { user: nullable(object({ token: nullable(text) })) };
