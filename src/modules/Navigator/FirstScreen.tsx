/*
 * Draws a fixed page that shows the same word as the header title and centred in the content,
 * without props or state.
 */
import { Container } from '../../shared/components/Container';
import { Content } from '../../shared/components/Content';
import { Header } from '../../shared/components/Header';
import { Text } from '../../shared/components/Text';

export function FirstScreen() {
  return (
    <Container>
      <Header>
        <Text headerTitle>Brelvio</Text>
      </Header>
      <Content defaultPadding>
        <Text center>Brelvio</Text>
      </Content>
    </Container>
  );
}
