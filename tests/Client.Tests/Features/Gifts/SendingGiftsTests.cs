using System.Globalization;
using Quorzel.Client.Tests.Games;
using Quorzel.Interface;
using Quorzel.LocalServer;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.SocialGifting;

namespace Quorzel.Client.Tests.Gifts;

/// <summary>A player gives things to residents of the stand-in server.</summary>
public sealed class SendingGiftsTests : IAsyncLifetime
{
    LocalServerHost server = null!;

    public async Task InitializeAsync() => server = await LocalServerHost.StartAsync(new() { Seed = 1, AnswerDelay = TimeSpan.Zero });

    public async Task DisposeAsync() => await server.DisposeAsync();

    static GiftsSendDeck Deck => Scenes.FindFirst<GiftsSendDeck>()!;

    static int Price => int.Parse(Deck.deductionAmount.Text, NumberStyles.AllowThousands, CultureInfo.InvariantCulture);

    static int Tokens => SignedIn.User!.game_tokens;

    int Orders => server.Log.Entries.Count(entry => entry.ToString().Contains("send_gift"));

    static void Choose(TestHost host, string category, string gift, int receivers)
    {
        host.Until(() => Deck.giftsCategories.categoriesTabContainer.ChildCount > 0, "the categories");
        host.Click(Deck.giftsCategories.categoriesTabContainer.Children.Single(tab => tab.Find("Label")!.Get<Label>()!.Text == category));
        host.Until(() => Gifts.Any(item => item.Gift.name == gift), "the gifts");
        host.Seconds(0.5);
        host.Click(Gifts.Single(item => item.Gift.name == gift).Object);
        foreach (var player in Deck.playerSelector.avatars.Children.Take(receivers))
            host.Click(player);
        host.Frames(2);
    }

    static IEnumerable<SendableGiftItem> Gifts => Scenes.FindAll<SendableGiftItem>();

    [Fact]
    public void At_a_table_a_gift_to_all_costs_what_the_button_says_once_and_is_seen_once_at_each_seat()
    {
        using var host = new PlayingHost(server, new(), language: "English");
        host.ComeHome();
        new VavaderPlayer(host).SitDown();
        host.Click("SocialGiftingBtnInGame");
        host.Until(() => Deck != null, "the deck");
        Choose(host, "Treats", "Coffee", receivers: 3);
        host.Click("More");
        var (before, price) = (Tokens, Price);
        Assert.Equal(3 * 2 * 50, price);
        host.Click("Send");
        host.TryClick(Deck.sendBtn);
        host.Until(() => Tokens != before, "the answer");
        host.Until(() => Scenes.FindAll<AnimatableGiftItem>().Count() == 3, "three gifts");
        Assert.False(PopupsScheduler.ContainsPopup("send_gifts_popup"));
        host.Until(() => Scenes.Find("InGameGiftingAnimation") == null, "their end", 20);
        Assert.Equal((before - price, 1), (Tokens, Orders));
    }
}
