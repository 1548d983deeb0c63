/*
 * Sets up the game scene with a card table in a test window and lets derived tests write what lies
 * on it. The constructor prepares resources and scenes, opens a state and calls LayTable; Deal
 * then fills the hands, and Play moves a card from another hand into the trick. These helpers
 * write hs.stacks as a whole through Apply, so the table reacts as it does to any change of state.
 * Play needs a dealt state to start from.
 */
using System.Numerics;
using Newtonsoft.Json.Linq;

namespace Quorzel.Client.Tests.Games;

/// <summary>The cards of a table for four, whose state the test writes. The player has the first seat.</summary>
public abstract class CardsStage : TableStage
{
    protected const int Right = 1,
        Opposite = 2,
        Left = 3;

    /// <summary>Values of the player's cards: four hearts, then spades, diamonds and clubs.</summary>
    protected static readonly int[] mine = [1, 4, 9, 12, 14, 15, 17, 26, 33, 34, 48, 49, 50];

    protected CardsStage()
    {
        // Resources and scene templates have to be registered before StartScene is placed and
        // GoToScene asks for "InGame"; the frames after that let the scene come up.
        Host.Window.Resize(new(540, 1170));
        Resources.Mount(Path.Combine(AppContext.BaseDirectory, "assets"));
        Resources.Register(typeof(StartScene).Assembly);
        Resources.Register(new Template("Scenes/InGame", static () => new SceneObject { Components = { new GameEventManager() } }));
        Resources.Register(new Template("Scenes/Home", static () => new SceneObject()));
        Scenes.Place(StartScene.Build());
        OurSceneManager.GoToScene("InGame");
        Host.Frames(2);
        Scenes.Find("OurWebSocket")?.Destroy();
        Camera.HalfHeight = 11.25f;
        SignedIn.Settings!.new_ingame_cards_stacker = true;
        Open(""" "state":"hand_more" """);
        LayTable();
    }

    protected SceneObject Cards { get; private set; } = null!;

    protected SceneObject Hand => Cards.Find("MyHand/stack_p_0")!;

    protected SceneObject Trick => Cards.Find("sane_table")!;

    /// <summary>
    /// Can be called again after the old table was destroyed: Cards, and with it Hand and Trick,
    /// then points to the new one. It hangs the table under the GameEventManager, so the InGame
    /// scene must be loaded.
    /// </summary>
    protected void LayTable()
    {
        Cards = CardTable.Build(new TarneebStacker(), open => new TarneebCircleStacker { stackPVSortingController1 = open });
        GameEventManager.instance!.Object.Children.Add(Cards);
        Cards.Get<StacksController>()!.EnableStacks();
        Host.Frames(2);
    }

    /// <summary>Gives each player thirteen cards and waits until they lie there.</summary>
    protected void Deal()
    {
        DealNow();
        Host.Seconds(2);
    }

    /// <summary>
    /// Returns without letting time pass, for tests that watch the dealing itself. Ids run from 0
    /// to 51 by 13 * seat + i, so the third card of seat 2 has id 28. Other players' cards have the
    /// value -1, as their faces are unknown.
    /// </summary>
    protected static void DealNow()
    {
        var stacks = new JObject { ["sane_table"] = TrickOf([null, null, null, null]) };
        for (var seat = 0; seat < 4; seat++)
            stacks[$"stack_p_{seat}"] = new JObject
            {
                ["contains_new"] = new JArray(mine.Select((value, i) => Entry(13 * seat + i, seat == 0 ? value : -1)).ToArray<object>()),
            };
        Apply("hs.player_turn = 1", "hs.stacks = " + stacks);
    }

    /// <summary>Another player puts a card on the table.</summary>
    protected static void Play(int seat, int value, int nextTurn)
    {
        // Works on a copy, so the stored state stays as it was until Apply writes the new one.
        var stacks = (JObject)GameStore.Read("hs.stacks")!.DeepClone();
        var hand = (JArray)stacks[$"stack_p_{seat}"]!["contains_new"]!;
        var cards = stacks["sane_table"]!["contains_new"]![0]!["cards"]!;
        // The first card of the hand keeps its id and gets its value only now: after a fresh deal,
        // Play(Right, 13, ...) shows id 13 with value 13. The hand must not be empty.
        cards[seat] = Entry((int)hand[0]["id"]!, value);
        hand.RemoveAt(0);
        Apply("hs.stacks = " + stacks, $"hs.player_turn = {nextTurn}");
    }

    /// <summary>
    /// Takes one slot per seat, in seat order. An empty slot becomes a JSON null, so the others
    /// keep their places; flush_to stays null until a taker is named.
    /// </summary>
    protected static JObject TrickOf(JToken?[] cards, int? taker = null) =>
        new()
        {
            ["contains_new"] = new JArray
            {
                new JObject
                {
                    ["cards"] = new JArray(cards.Select(card => card ?? JValue.CreateNull()).ToArray<object>()),
                    ["flush_to"] = taker,
                },
            },
        };

    protected static JObject Entry(int id, int value) => new() { ["id"] = id, ["val"] = value };

    /// <summary>The player's card of that value.</summary>
    protected static CardController Card(int value) => CardsController.ins!.allCards.Find(card => card.Value == value)!;

    /// <summary>Where a finger finds a card of the hand: the next one covers its middle.</summary>
    protected static Vector2 On(CardController card) => Camera.WorldToScreen(card.Transform.Position - new Vector3(0.85f, 0, 0));

    protected static Vector2 Pixel(float x, float y) => Camera.WorldToScreen(new(x, y, 0));
}
