using System.Numerics;
using Quorzel.Interface;

namespace Quorzel;

/// <summary>The cards of a table, with all that holds them, for the templates of games. The <see cref="TableLayout"/> says where.</summary>
public static class CardTable
{
    /// <summary>The numbers of the layers in which fingers and held cards look for cards and stacks.</summary>
    public const int CardLayer = 8,
        StackLayer = 9;

    /// <summary>Tells the player's own hand, and the trick, from other stacks.</summary>
    public const string HandTag = "PlayerStack",
        TrickTag = "SaneTable";

    /// <summary>The cards of other hands lie on an arc, whose middle is behind the player.</summary>
    const float FanRadius = 392,
        ToOpenFan = 110,
        FanStep = 4.2f,
        Aim = 15;

    /// <summary>Open cards are to be read beside their player's name.</summary>
    const float OpenFanRadius = 436;

    /// <summary>A whole table: the cards, the trick, every hand, and what the player does with them.</summary>
    /// <param name="hand">Draws the player's own hand, if that isn't as in any game of tricks.</param>
    /// <param name="fan">Makes what draws the hand of another seat, given where that seat's open cards lie.</param>
    /// <param name="middle">What lies between the hands, if that is no trick.</param>
    /// <param name="pool">For games whose cards change their faces.</param>
    public static SceneObject Build(
        Stacker? hand = null,
        Func<StackSortingController, Stacker>? fan = null,
        SceneObject? middle = null,
        CardsController? pool = null
    )
    {
        // All cards of a recorded game lie open, and none can be taken.
        var isRecorded = GameStore.recording;
        if (hand == null)
            hand = new TarneebStacker();
        fan ??= static open => new TarneebCircleStacker { stackPVSortingController1 = open };
        var mine = MyHand(isRecorded ? new RecordingStacker() : hand);
        if (middle == null)
            middle = Trick();
        if (isRecorded)
            mine.Children[0].Tag = "";
        SceneObject[] others =
        [
            .. TableLayout.Current.Seats.Select((_, seat) => Fan(seat, isRecorded ? _ => new RecordingStacker() : fan)),
        ];
        others[0].Children[0].ActiveSelf = false;
        Transform[] fans = [.. others.Select(seat => seat.Children[0].Transform)];
        var stacks = isRecorded
            ? new StacksController { recordingStacks = [mine.Children[0].Transform, .. fans[1..]] }
            : new StacksController
            {
                my_stack_0 = mine.Children[0].Transform,
                stack_p_0 = fans[0],
                defaultStacks = fans,
            };
        var cards = World("Cards", Pool(pool), middle, mine);
        cards.Components.Add(stacks);
        var input = new RaycastInputController();
        if (middle.Get<SaneTableController>() is { } table)
        {
            table.stacksController = stacks;
            (input.saneTableController, input.cardScaleOutOfStack) = (table, table.cardScale);
        }
        cards.Components.Add(input);
        foreach (var seat in others)
            cards.Children.Add(seat);
        return cards;
    }

    /// <summary>What lies in it is measured in units of the world, as cards are.</summary>
    public static SceneObject World(string name, params ReadOnlySpan<SceneObject> children)
    {
        var world = new SceneObject(name) { Transform = { LocalScale = new(TableLayout.UnitsInWorld) } };
        foreach (var child in children)
            world.Children.Add(child);
        return world;
    }

    /// <summary>All cards of the table. Stacks take them from here.</summary>
    public static SceneObject Pool(CardsController? pool = null) =>
        new("Pool") { Components = { pool == null ? new CardsController() : pool } };

    /// <summary>The player's own hand.</summary>
    public static SceneObject MyHand(Stacker drawnBy)
    {
        var place = TableLayout.Current.Hand;
        var half = new Vector2(0, place.BetweenRows / 2);
        return Seat(
            "MyHand",
            place.Area.Middle - half,
            new SceneObject("stack_p_0")
            {
                Tag = HandTag,
                Layer = StackLayer,
                Components =
                {
                    new BoxCollider { Offset = half / TableLayout.UnitsInWorld, Size = place.Area.Size / TableLayout.UnitsInWorld },
                    new StackMarkerBounds(),
                    new StackSortingController
                    {
                        stackType = place.BetweenRows > 0 ? StacksType.PlayerStackTwoRows : StacksType.PlayerStack,
                        rowDistance = place.BetweenRows / TableLayout.UnitsInWorld,
                        cardScale = ScaleFor(place.CardWidth),
                        spacing = -place.Overlap / TableLayout.UnitsInWorld,
                    },
                    drawnBy,
                },
            }
        );
    }

    /// <summary>The hand of another seat, closed; that of the bottom seat is for watchers, and lies where players have theirs.</summary>
    public static SceneObject Fan(int screenSeat, Func<StackSortingController, Stacker> drawnBy)
    {
        var (places, seat) = (TableLayout.Current, TableLayout.Current.Seats[screenSeat]);
        var isInOwnPlace = screenSeat == 0 && !places.IsWide;
        var middle = isInOwnPlace ? new(places.Hand.Area.X, places.Hand.Top - Theme.CardWidth.Back - FanRadius) : seat.Fan;
        var angle = seat.Side switch
        {
            TableSide.Right => 90,
            TableSide.Left => -90,
            _ => 0,
        };
        // Opposite, the arc is mirrored rather than turned round, or every card would make half a turn on its way.
        var up = seat.Side == TableSide.Far ? -1 : 1;
        var open = Arc(FanRadius + (isInOwnPlace ? -ToOpenFan : ToOpenFan), up);
        return Seat(
            $"Fan{screenSeat}",
            middle,
            new($"stack_p_{screenSeat}")
            {
                Transform = { Angle = angle },
                Components = { Arc(GameStore.recording ? OpenFanRadius : FanRadius, up), drawnBy(open) },
            },
            new($"stack_pv_{screenSeat}") { Transform = { Angle = angle }, Components = { open } }
        );
    }

    /// <summary>Where the trick gathers. Held cards may be dropped on all of the cloth.</summary>
    public static SceneObject Trick()
    {
        var place = TableLayout.Current.Trick;
        SceneObject[] cards =
        [
            .. place.Cards.Select(card => new SceneObject("Place")
            {
                Transform = { LocalPosition = At(new(card.X, card.Y)), Angle = card.Angle },
            }),
        ];
        Transform[] places = [.. cards.Select(card => card.Transform)];
        var isForSix = cards.Length == 6;
        var trick = new SceneObject("sane_table")
        {
            Tag = TrickTag,
            Layer = StackLayer,
            Components =
            {
                new BoxCollider
                {
                    Offset = place.Area.Middle / TableLayout.UnitsInWorld,
                    Size = place.Area.Size / TableLayout.UnitsInWorld,
                },
                new SaneTableController
                {
                    type = isForSix ? SaneTableController.SaneTableType.six : SaneTableController.SaneTableType.four,
                    cardScale = ScaleFor(place.CardWidth),
                    fourPos = isForSix ? [] : places,
                    sixPos = isForSix ? places : [],
                },
            },
        };
        foreach (var card in cards)
            trick.Children.Add(card);
        return trick;
    }

    /// <summary>The scale at which a card of the present game is that wide.</summary>
    public static float ScaleFor(float width) => width / TableLayout.UnitsInWorld / CardDesign.Current.Size.X;

    /// <summary>A place of the layout in the world.</summary>
    public static Vector3 At(Vector2 place) => new(place / TableLayout.UnitsInWorld, 0);

    static StackSortingController Arc(float radius, int up) =>
        new()
        {
            stackType = StacksType.CircleStack,
            cardScale = ScaleFor(Theme.CardWidth.Back),
            distance = radius / TableLayout.UnitsInWorld,
            cardRotation = FanStep,
            cardPositionY = up * Aim,
            spaceBetweenCards = up * Aim * MathF.Tan(float.DegreesToRadians(FanStep)),
        };

    /// <summary>Puts stacks to their place and lets their cards come from the dealer.</summary>
    static SceneObject Seat(string name, Vector2 place, params ReadOnlySpan<SceneObject> stacks)
    {
        var seat = new SceneObject(name) { Transform = { LocalPosition = At(place) } };
        var deck = new SceneObject("Deck") { Transform = { LocalPosition = At(TableLayout.Current.Dealer - place) } };
        foreach (var stack in stacks)
        {
            stack.Get<StackSortingController>()!.stackHoldCardsPos = deck.Transform;
            seat.Children.Add(stack);
        }
        seat.Children.Add(deck);
        return seat;
    }
}
