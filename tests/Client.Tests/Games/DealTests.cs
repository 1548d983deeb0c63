namespace Quorzel.Client.Tests.Games;

public sealed class DealTests : TableStage
{
    static T Place<T>(SceneObject part) where T : Component => Scenes.Place(part).Get<T>()!;

    [Theory]
    [InlineData(4, """ "bid":8,"bidder":2,"tarneeb":1 """, "8", true)]
    [InlineData(3, """ "bid":9,"bidder":2,"tarneeb":1 """, "9", true)]
    [InlineData(4, """ "bid":7,"bidder":null """, "", false)]
    [InlineData(4, "", "", false)]
    public void The_contract_is_shown_once_somebody_has_declared_it(int players, string hand, string bid, bool isShown)
    {
        Open(""" "state":"in_hand","hs":{} """, players: players);
        var (contract, bidding) = (Place<SuitBiddingInfo>(SuitBiddingInfo.Build()), Place<BiddingInfo>(BiddingInfo.Build()));
        Open($$""" "state":"in_hand","hs":{ {{hand}} } """, players: players);
        Assert.Equal(isShown, contract.suitImage.Object.IsActive);
        Assert.Equal(isShown, bidding.suitImage.Object.IsActive);
        Assert.Equal(bid, bidding.text.Text);
    }

    [Theory]
    [InlineData(StackCardsCounter.Always, "1 4 5 ")]
    [InlineData(5, "1 4  ")]
    public void A_stack_tells_how_many_cards_it_has(int below, string told)
    {
        Open(""" "state":"in_hand","hs":{"stacks":{"stack_p_2":{}}} """, me: 1);
        var counter = Place<StackCardsCounter>(StackCardsCounter.Build("stack_p_1", below));
        Assert.Equal(told.Split(' '), new[] { 1, 4, 5, 0 }.Select(cards =>
        {
            Apply("hs.stacks.stack_p_2.contains_new = [" + string.Join(',', Enumerable.Repeat("""{"id":1,"val":-1}""", cards)) + "]");
            counter.Change();
            return counter.cards_count.Text;
        }));
    }

    [Fact]
    public void The_deck_and_its_dealer_are_told_as_they_change()
    {
        Open(""" "dealer":1,"players_info":[{"id":7,"login":"A"},{"id":8,"login":"B"},{"id":9,"login":"C"},{}],"hs":{"player_turn":0} """);
        var (left, dealer) = (Place<CardsLeft>(CardsLeft.Build()), Place<DealerNameUI>(DealerNameUI.Build()));
        Assert.Equal("0", left.cardsLeftText.Text);
        Assert.StartsWith("B :", dealer.Object.Get<Label>()!.Text, StringComparison.Ordinal);
        Apply("""hs.stacks = {"stack_deck":{"contains_new":[1,2,3]}}""", "hs.player_turn = 1", "dealer = 2");
        Assert.Equal("3", left.cardsLeftText.Text);
        Assert.StartsWith("C :", dealer.Object.Get<Label>()!.Text, StringComparison.Ordinal);
    }

    [Theory]
    [InlineData(4, 0, "playerArea player1 player3")]
    [InlineData(4, -1, "player0 player1 player3")]
    [InlineData(2, 0, "playerArea")]
    public void As_many_seats_are_seen_as_the_table_has(int players, int me, string seen)
    {
        Open("", players: players, me: me);
        SceneObject[] areas = [.. new[] { "playerArea", "player0", "player1", "player3", "playingAreaVoiceChat" }.Select(name => new SceneObject(name))];
        var table = new SceneObject("Table") { Components = { new GamePlayersUI { playerArea = areas[0], player0 = areas[1], player1 = areas[2], player3 = areas[3], playingAreaVoiceChat = areas[4] } } };
        foreach (var area in areas)
            table.Children.Add(area);
        Scenes.Place(table);
        Assert.Equal(seen.Split(' '), areas.Where(area => area.IsActive).Select(area => area.Name));
    }
}
