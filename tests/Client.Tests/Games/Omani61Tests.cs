using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Client.Tests.Games;

public class Omani61Tests : TableStage
{
    public Omani61Tests()
    {
        Resources.Mount(Path.Combine(AppContext.BaseDirectory, "assets"));
        Resources.Register(typeof(StartScene).Assembly);
        Scenes.Place(new SceneObject("LightBoxCanvas") { Components = { new Canvas(), new CanvasScaler() } });
        if (GameStore.GetGame("Omani61") is null)
            GameStore.EnterGame("Omani61", new Omani61());
    }

    [Theory]
    [InlineData("[]", 0, "ChooseTwoPartnersPopUp")]
    [InlineData("[2,4]", 0, "ChooseTwoPartnersPopUp")]
    [InlineData("[1,2,4]", 0, "")]
    [InlineData("[]", 3, "")]
    public void Only_the_chooser_is_asked_for_partners(string partners, int chooser, string popup)
    {
        Open($$""" "state":"partnering", "partner_chooser":{{chooser}}, "partner_with":{{partners}} """, "Omani61", players: 6);
        Assert.Equal(popup, GameStore.gameModule!.GetCurrentLB(false));
    }

    /// <summary>The even seats count with red cards. The player's partners sit at 2 and 4 on the screen.</summary>
    [Theory]
    [InlineData(0, 2, 5, "Head1 diamonds-3, Head3 diamonds-4, Head5 diamonds-5")]
    [InlineData(0, 5, 2, "Head2 clubs-4, Head4 clubs-5")]
    [InlineData(1, 5, 2, "Head1 clubs-3, Head3 clubs-4, Head5 clubs-5")]
    [InlineData(1, 5, 3, "")]
    public void Both_results_follow_each_other_and_then_the_last_cards_of_the_winners_land_on_the_others(
        int me,
        int even,
        int odd,
        string landed
    )
    {
        Open(""" "state":"in_hand" """, "Omani61", players: 6, me: me);
        var animator = Omani61WinningAnimator.Build(new(-300, -700), new(300, -700));
        Scenes.Place(new SceneObject("Canvas") { Components = { new Canvas(), new CanvasScaler() }, Children = { animator } });
        Host.Frames(2);
        Apply(
            $"hs.stacks = {{\"stack_excluded_0\":{Cards(even)},\"stack_excluded_1\":{Cards(odd)}}}",
            "amwal = [[[0,12]],[[1,8],[3,11]]]",
            "state = \"between_hands\""
        );
        Host.Until(() => Scenes.FindFirst<Omani61ScoresAmwalPopUp>() is not null, "the cards taken");
        Host.Until(() => Scenes.FindFirst<Omani61ScoresPopUp>() is not null, "the scores");
        Assert.Null(Scenes.FindFirst<Omani61ScoresAmwalPopUp>());
        var lit = Scenes.FindFirst<Omani61ScoresPopUp>()!.finalScores.Count(marker => marker.Color == SkiaSharp.SKColors.White);
        Assert.Equal(even + odd - 4, lit);
        Host.Until(PopupsScheduler.IsQueueEmpty, "both to be gone");
        Host.Seconds(2);

        var heads = animator
            .Children.Where(head => head.Name.StartsWith("Head", StringComparison.Ordinal))
            .OrderBy(head => head.Name, StringComparer.Ordinal);
        var cards = animator.Children.SelectMany(holder => holder.Children).Where(card => card.ActiveSelf).ToList();
        var pairs = heads
            .Select(head => (head, card: cards.Find(card => (card.Transform.Position - head.Transform.Position).Length() < 1)))
            .Where(pair => pair.card != null);
        Assert.Equal(landed, string.Join(", ", pairs.Select(pair => $"{pair.head.Name} {pair.card!.Name}")));
        Assert.All(cards, card => Assert.Equal(1.5f, card.Transform.LocalScale.X, 0.01f));

        // Another game begins at the same table.
        Apply("state = \"in_hand\"");
        Host.Frames(2);
        Assert.DoesNotContain(cards, card => card.ActiveSelf);
    }

    [Fact]
    public void A_side_shows_a_counter_for_each_hand_that_it_still_has_to_win()
    {
        new Quorzel.Look.TableSample
        {
            Module = "Omani61",
            Players = 6,
            Seat = 1,
            Mine = [],
            Closed = 0,
            Trick = [],
            Hand = $$"""{"stacks":{"stack_excluded_0":{{Cards(8)}} } }""",
        }.Open();
        // The odd seats see the other side's on the second stack.
        SceneObject[] Shown() => [.. Scenes.Find("stack_excluded_1")!.Children.Where(card => card.Transform.LocalScale.X > 0.01f)];
        Host.Until(() => Shown().Length == 6, "the counters");
        Apply($"hs.stacks.stack_excluded_0 = {Cards(7)}");
        Host.Until(() => Shown().Length == 5, "one to go");
    }

    static string Cards(int count) =>
        $"{{\"contains_new\":[{string.Join(',', Enumerable.Range(0, count).Select(id => $"{{\"id\":{id},\"val\":{id}}}"))}]}}";
}
