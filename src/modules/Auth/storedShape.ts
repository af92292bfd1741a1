import { nullable, object, text, type Shapes } from '@/core/persistence/shape';

export const authShapes: Shapes = { user: nullable(object({ token: nullable(text) })) };
