import { Container } from '../layout/Container';
import { Header } from '../layout/Header';

/** An empty screen in the app's colours, for the moments before there is something to show. */
export function SplashView() {
  return (
    <Container>
      <Header />
    </Container>
  );
}
