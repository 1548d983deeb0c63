using System.Numerics;
using Newtonsoft.Json.Linq;

namespace Quorzel.Client.Tests.Games;

/// <summary>What the mouse does on the tables that several older games share.</summary>
public sealed class OlderTableTests : CardsStage
{
    const int Ace = 12;

    [Fact]
    public void A_card_chosen_ahead_waits_a_moment_and_the_last_one_goes_by_itself()
    {
        Replace("KoutBo6", new KoutBo6());
        Deal();
        Apply("state = \"in_hand\"", "hs.player_turn = 3");
        Host.Seconds(0.2);
        Host.Click(On(Card(Ace)));
        Host.Click(On(Card(Ace)));
        Host.Seconds(1);
        Play(Left, 13, nextTurn: 0);
        Host.Seconds(0.3);
        Assert.Equal(13, GameStore.GetMyStack().Count);
        Host.Seconds(0.4);
        Assert.Equal(12, GameStore.GetMyStack().Count);

        var last = GameStore.GetMyStack()[0];
        Apply("hs.stacks.stack_p_0 = " + new JObject { ["contains_new"] = new JArray(last.DeepClone()) }, "hs.player_turn = 1");
        Apply("hs.stacks.sane_table = " + TrickOf([null, null, null, null]), "hs.player_turn = 0");
        Host.Seconds(1.7);
        Assert.Single(GameStore.GetMyStack());
        Host.Seconds(0.6);
        Assert.Empty(GameStore.GetMyStack());
    }

    [Theory]
    [InlineData("drag", "stack_h_0 > stack_h_1 at 1")]
    [InlineData("drag beside", "")]
    [InlineData("drag from below the top", "")]
    [InlineData("drag from a stack that gives nothing", "")]
    [InlineData("drag an ace beside", "stack_h_2 > stack_t_0 at 0")]
    [InlineData("double tap an ace", "stack_h_2 > stack_t_0 at 0")]
    public void Cards_go_from_stack_to_stack_as_the_game_allows(string gesture, string told)
    {
        var game = new Duel();
        LayHouses(game);
        switch (gesture)
        {
            case "drag":
                Drag(1, Between);
                break;
            case "drag beside":
                Drag(1, new(0, 6, 0));
                break;
            case "drag from below the top":
                Drag(0, Place(1));
                break;
            case "drag from a stack that gives nothing":
                Drag(3, Place(1));
                break;
            case "drag an ace beside":
                Drag(Ace, new(0, 6, 0));
                break;
            case "double tap an ace":
                Host.Click(Middle(Ace));
                Host.Click(Middle(Ace));
                break;
        }
        Assert.Equal(told, string.Join(", ", game.Drops));
    }

    [Fact]
    public void The_uppermost_card_of_a_pile_is_taken()
    {
        var game = new Duel();
        LayHouses(game);
        // As exactly as cards come to rest.
        Card(0).Transform.Position = Card(1).Transform.Position + new Vector3(0.001f, 0, 0);
        Drag(1, Between);
        Assert.Equal(["stack_h_0 > stack_h_1 at 1"], game.Drops);
    }

    [Fact]
    public void A_stack_swells_and_opens_under_a_card_and_closes_again()
    {
        LayHouses(new Duel());
        var stack = Scenes.Find("stack_h_1")!;
        var (left, right) = (Card(20).Transform, Card(21).Transform);
        Host.Seconds(1);
        var apart = right.Position.X - left.Position.X;
        Host.Press(Middle(1));
        Host.Seconds(0.2);
        Host.DragTo(Camera.WorldToScreen(Between));
        Host.Seconds(1);
        Assert.Equal(1.05f, stack.Transform.LocalScale.X, 0.001f);
        Assert.True(right.Position.X - left.Position.X > 1.5f * apart);
        Host.DragTo(Camera.WorldToScreen(new(0, 6, 0)));
        Host.Seconds(1);
        Assert.Equal(apart, right.Position.X - left.Position.X, 0.001f);
        Host.Release();
    }

    [Fact]
    public void All_cards_of_a_house_can_be_read_while_one_is_held()
    {
        LayHouses(new Duel());
        var house = Scenes.Find("stack_h_3")!;
        var before = house.Children[0].Transform.Position;
        Host.Press(Middle(30));
        Host.Seconds(0.6);
        Assert.True(house.Get<HouseStackUI>()!.expanded);
        Assert.True(house.Children[1].Transform.Position.Y > before.Y + 1);
        Host.Release();
        Host.Seconds(0.6);
        Assert.Equal(before.Y, house.Children[0].Transform.Position.Y, 0.01f);
    }

    [Theory]
    [InlineData("Handgame", false, false, "60/51", "Go down")]
    [InlineData("Handgame", true, false, "60", "Go down")]
    [InlineData("Concan", false, true, "60/51", "")]
    [InlineData("Banakil", false, false, "6", "Go down")]
    public void The_sum_of_the_melds_tells_whether_they_may_go_down(
        string module,
        bool isDown,
        bool hasDeclared,
        string total,
        string button
    )
    {
        StorageHelper.WriteStorage(StorageHelper.LanguageKey, "English");
        int[] melds = [9, 10, 11, 22, 23, 24];
        var hand = new JObject
        {
            ["player_went_down"] = new JObject { ["0"] = isDown },
            ["stacks"] = new JObject
            {
                ["stack_p_0"] = new JObject
                {
                    ["contains_new"] = new JArray(melds.Select(static card => new JObject { ["id"] = card, ["val"] = card })),
                },
            },
        };
        Open($$""" "state":"in_hand","concan_declarations":[{{Json.Write(hasDeclared)}},false],"hs":{{Json.Write(hand)}} """, module);
        var panel = Scenes
            .Place(
                new SceneObject("Canvas")
                {
                    Components = { new Canvas(), new CanvasScaler() },
                    Children = { SumUI.Build(static () => { }) },
                }
            )
            .Children[0]
            .Get<SumUI>()!;
        Assert.Equal(total, panel.Total.Text);
        Assert.Equal(button, panel.GoDownButton.IsActive ? panel.GoDownText.Text : "");
    }

    [Fact]
    public void An_arc_bends_aside_and_ends_where_it_should()
    {
        var item = Scenes.Place(new SceneObject()).Transform;
        CurvedTween.DOJumpArc2D(item, new(4, 0, 0), 2, 1, invert: true).Ease(Ease.Linear);
        Host.Seconds(0.5);
        Assert.Equal(1, item.Position.Y, 0.05f);
        Host.Seconds(0.6);
        Assert.Equal(new(4, 0, 0), item.Position);
    }

    void Drag(int value, Vector3 to)
    {
        Host.Press(Middle(value));
        Host.Seconds(0.2);
        Host.DragTo(Camera.WorldToScreen(to));
        Host.Seconds(0.2);
        Host.Release();
    }

    /// <summary>Of an ace or a top card; of others, the part that is not covered.</summary>
    static Vector2 Middle(int value) => Camera.WorldToScreen(Card(value).Transform.Position - new Vector3(value == 0 ? 0.5f : 0, 0, 0));

    /// <summary>Between the two cards of that stack, which make room there.</summary>
    static Vector3 Between => Place(1) + new Vector3(0.25f, 0, 0);

    static Vector3 Place(int house) => Scenes.Find($"stack_h_{house}")!.Transform.Position;

    /// <summary>Plays another game at the same table.</summary>
    void Replace(string module, Game game)
    {
        Cards.DestroyNow();
        GameStore.EnterGame(module, game);
        Open(""" "state":"hand_more" """, module);
        LayTable();
    }

    /// <summary>Four houses, the last of which holds three cards, and one stack that gives nothing.</summary>
    void LayHouses(Duel game)
    {
        Replace("Tonj", game);
        var houses = new Dictionary<string, int[]>
        {
            ["stack_h_0"] = [0, 1],
            ["stack_h_1"] = [20, 21],
            ["stack_h_2"] = [Ace],
            ["stack_h_3"] = [32, 31, 30],
            ["stack_x_4"] = [3],
            ["stack_t_0"] = [],
        };
        foreach (var (name, place) in houses.Keys.Select((name, i) => (name, i)))
        {
            Cards.Children.Add(
                new SceneObject(name)
                {
                    Layer = CardTable.StackLayer,
                    Transform = { LocalPosition = new(-3.5f + place % 3 * 3.5f, place < 3 ? 3 : -1.5f, 0) },
                    Components =
                    {
                        new BoxCollider { Size = new(3.2f, 2.5f) },
                        new StackMarkerBounds(),
                        new StackSortingController
                        {
                            stackType = StacksType.HorizontalCenter,
                            cardScale = 0.5f,
                            spacing = -0.9f,
                            useStackScaling = true,
                        },
                        name == "stack_h_3" ? new HouseStackUI() : new StackUI(),
                    },
                }
            );
        }
        var ids = 0;
        var stacks = new JObject(
            houses.Select(house => new JProperty(
                house.Key,
                new JObject { ["contains_new"] = new JArray(house.Value.Select(value => Entry(ids++, value)).ToArray<object>()) }
            ))
        );
        Apply("hs.stacks = " + stacks, "state = \"in_hand\"", "hs.player_turn = 0");
        Host.Seconds(1);
    }

    sealed class Duel : Game
    {
        public List<string> Drops { get; } = [];

        public override bool HasMultiOwnedStacks => true;

        public override bool DraggableStack(string stackName) => GamesHelper.IsHouseStack(stackName);

        public override bool DroppableStack(string stackName) => GamesHelper.IsHouseStack(stackName);

        public override bool ShouldHavePreDrop() => false;

        public override List<List<JToken>> GetRoundScores() => [];

        public override List<JToken> GetStackCards(string stkName, string realStackName) => [.. GameStore.GetStack(realStackName)];

        public override void DropCard(JObject drop, JObject extraArgs) =>
            Drops.Add($"{drop["fromStack"]} > {drop["toStack"]} at {drop["index"]}");
    }
}
