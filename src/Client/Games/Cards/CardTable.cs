using System.Numerics;
using Quorzel.Interface;

namespace Quorzel;

/// <summary>The parts of a card table for four, for the templates of games. They are measured in units of the world.</summary>
public static class CardTable
{
    /// <summary>The numbers of the layers in which fingers and held cards look for cards and stacks.</summary>
    public const int CardLayer = 8, StackLayer = 9;

    /// <summary>Tells the player's own hand, and the trick, from other stacks.</summary>
    public const string HandTag = "PlayerStack", TrickTag = "SaneTable";

    const float PixelsPerUnit = 104, CardWidth = 2.94f;

    /// <summary>The cards of other hands lie on a circle, whose middle is behind the player.</summary>
    const float FanRadius = 392, FanStep = 4.2f, Aim = 15;

    static readonly Vector2 dealer = new(0, 200);

    /// <summary>A whole table: the cards, the trick, every hand, and what the player does with them.</summary>
    /// <param name="hand">Draws the player's own hand.</param>
    /// <param name="fan">Makes what draws the hand of another seat, given where that seat's open cards lie.</param>
    public static SceneObject Build(Stacker hand, Func<StackSortingController, Stacker> fan)
    {
        var (trick, mine) = (Trick(), MyHand(hand));
        SceneObject[] others = [Fan(0, fan), Fan(1, fan), Fan(2, fan), Fan(3, fan)];
        others[0].Children[0].ActiveSelf = false;
        var stacks = new StacksController
        {
            my_stack_0 = mine.Children[0].Transform,
            stack_p_0 = others[0].Children[0].Transform,
            defaultStacks = [.. others.Select(seat => seat.Children[0].Transform)],
        };
        var table = trick.Get<SaneTableController>()!;
        table.stacksController = stacks;
        return new SceneObject("Cards")
        {
            Components = { new WorldSpace(), stacks, new RaycastInputController { saneTableController = table, cardScaleOutOfStack = table.cardScale } },
            Children = { Pool(), trick, mine, others[0], others[1], others[2], others[3] },
        };
    }

    /// <summary>All cards of the table. Stacks take them from here.</summary>
    public static SceneObject Pool() => new("Pool") { Components = { new CardsController() } };

    /// <summary>The player's own hand, below the table.</summary>
    public static SceneObject MyHand(Stacker drawnBy) => Seat("MyHand", new(0, -742), new SceneObject("stack_p_0")
    {
        Tag = HandTag,
        Layer = StackLayer,
        Components =
        {
            new BoxCollider { Size = new Vector2(1040, 330) / PixelsPerUnit },
            new StackMarkerBounds(),
            new StackSortingController { stackType = StacksType.PlayerStack, cardScale = ScaleFor(Theme.CardWidth.OwnHand), spacing = -92 / PixelsPerUnit },
            drawnBy,
        },
    });

    /// <summary>The hand of another seat, closed; that of the bottom seat is for watchers.</summary>
    public static SceneObject Fan(int screenSeat, Func<StackSortingController, Stacker> drawnBy)
    {
        var (place, angle) = screenSeat switch
        {
            0 => (new Vector2(0, -618), 0),
            1 => (new Vector2(710, 265), 90),
            2 => (new Vector2(0, 970), 0),
            _ => (new Vector2(-710, 265), -90),
        };
        // Opposite, the arc is mirrored rather than turned round, or every card would make half a turn on its way.
        var up = screenSeat == 2 ? -1 : 1;
        var open = Arc(FanRadius + 110, up);
        return Seat($"Fan{screenSeat}", place,
            new($"stack_p_{screenSeat}") { Transform = { Angle = angle }, Components = { Arc(FanRadius, up), drawnBy(open) } },
            new($"stack_pv_{screenSeat}") { Transform = { Angle = angle }, Components = { open } });
    }

    /// <summary>Where the trick gathers. Held cards may be dropped on all of the cloth.</summary>
    public static SceneObject Trick()
    {
        SceneObject[] places = [Place(0, -25, 3), Place(142, 178, -8), Place(6, 344, -4), Place(-136, 186, 7)];
        var trick = new SceneObject("sane_table")
        {
            Tag = TrickTag,
            Layer = StackLayer,
            Components =
            {
                new BoxCollider { Offset = new Vector2(0, 176) / PixelsPerUnit, Size = new Vector2(860, 1000) / PixelsPerUnit },
                new SaneTableController { cardScale = ScaleFor(Theme.CardWidth.Trick), fourPos = [.. places.Select(place => place.Transform)] },
            },
        };
        foreach (var place in places)
            trick.Children.Add(place);
        return trick;

        static SceneObject Place(float x, float y, float angle) => new("Place") { Transform = { LocalPosition = At(new(x, y)), Angle = angle } };
    }

    static StackSortingController Arc(float radius, int up) => new()
    {
        stackType = StacksType.CircleStack,
        cardScale = ScaleFor(Theme.CardWidth.Back),
        distance = radius / PixelsPerUnit,
        cardRotation = FanStep,
        cardPositionY = up * Aim,
        spaceBetweenCards = up * Aim * MathF.Tan(float.DegreesToRadians(FanStep)),
    };

    /// <summary>Puts stacks to their place and lets their cards come from the dealer.</summary>
    static SceneObject Seat(string name, Vector2 place, params ReadOnlySpan<SceneObject> stacks)
    {
        var seat = new SceneObject(name) { Transform = { LocalPosition = At(place) } };
        var deck = new SceneObject("Deck") { Transform = { LocalPosition = At(dealer - place) } };
        foreach (var stack in stacks)
        {
            stack.Get<StackSortingController>()!.stackHoldCardsPos = deck.Transform;
            seat.Children.Add(stack);
        }
        seat.Children.Add(deck);
        return seat;
    }

    static float ScaleFor(float width) => width / PixelsPerUnit / CardWidth;

    /// <summary>A place on a screen of 1080 × 2340, counted from its middle.</summary>
    static Vector3 At(Vector2 pixels) => new(pixels / PixelsPerUnit, 0);
}
