import { Navigator } from '@/modules/Navigator/texts';
import { Container, Content, Header, Text } from '@/shared/components';

/** What a second browser tab shows: two tabs would write over each other's entries. */
export function AlreadyOpen() {
  return (
    <Container>
      <Header>
        <Text headerTitle>Brelvio</Text>
      </Header>
      <Content defaultPadding contentContainerStyle={{ gap: 16 }}>
        <Text headerSmall center>
          {Navigator.text('already_open_title')}
        </Text>
        <Text center>{Navigator.text('already_open_text')}</Text>
      </Content>
    </Container>
  );
}
