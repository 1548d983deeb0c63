namespace Quorzel.Client.Tests.Texts;

public class EmojiTests
{
    const string Happy = "<sprite name=\"ChatEmojis-0\">",
        Sad = "<sprite name=\"ChatEmojis-1\">";

    [Fact]
    public void Emoji_with_pictures_of_our_own_are_replaced_and_all_else_stays()
    {
        using var host = new ClientHost();
        Resources.Mount(Path.Combine(AppContext.BaseDirectory, "assets"));
        foreach (
            var (typed, shown) in new[]
            {
                ("a😊b", $"a{Happy}b"),
                ("😊😢", Happy + Sad),
                ("😊\uFE0F 😊", $"{Happy} {Happy}"),
                ("🎲 مرحبا 😢", $"🎲 مرحبا {Sad}"),
                ("\uD83D", "\uD83D"),
                ("", ""),
            }
        )
            Assert.Equal(shown, EmojisHandler.RenderEmojis(typed));
        Assert.NotNull(Resources.Load<Sprite>("TextSprites/ChatEmojis-4"));
    }
}
