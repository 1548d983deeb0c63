/*
 * Checks the arithmetic of card layouts by comparing target positions, angles and sorting orders
 * with worked values. Lay builds a stack of known size, fills it and sorts it; the curve and veil
 * tests set up their own objects because they need other parents. CurrentPos and CurrentAngle are
 * compared where the layout's result matters, Transform.Position where the cards' present place
 * does. Short turns numbers into text so that a whole row fits into one test case.
 */
using System.Globalization;

namespace Quorzel.Client.Tests.Games;

/// <summary>Where layouts send cards, without a table around them.</summary>
public class StackLayoutTests : TableStage
{
    readonly Template cardTemplate = new("Card", CardObject.Build);

    /// <summary>
    /// Eleven cards of width 1 would need 11 units but have 8, so their centres share 8 - 1 = 7
    /// units in ten steps of 0.7. VerticalTop starts at 5.36 / 2 - 0.68 = 2 and goes down by 1.36.
    /// With maxDeckCards at 3, DeckStack piles the later cards on the third place, while FireStack
    /// piles the earlier ones and spreads the last three.
    /// </summary>
    [Theory]
    [InlineData(StacksType.HorizontalCenter, 3, "-1,0 0,0 1,0")]
    [InlineData(StacksType.HorizontalCenter, 11, "-3.5,0 -2.8,0 -2.1,0 -1.4,0 -0.7,0 0,0 0.7,0 1.4,0 2.1,0 2.8,0 3.5,0")]
    [InlineData(StacksType.HorizontaLeft, 2, "-3.5,0 -2.5,0")]
    [InlineData(StacksType.HorizontalRight, 2, "3.5,0 2.5,0")]
    [InlineData(StacksType.VerticalCenter, 2, "0,0.68 0,-0.68")]
    [InlineData(StacksType.VerticalTop, 3, "0,2 0,0.64 0,-0.72")]
    [InlineData(StacksType.Grid, 3, "-0.5,0.68 0.5,0.68 0,-0.68")]
    [InlineData(StacksType.Grid, 5, "0,0 0,0 0,0 0,0 0,0")]
    [InlineData(StacksType.DeckStack, 5, "-1,0 0,0 1,0 1,0 1,0")]
    [InlineData(StacksType.FireStack, 6, "-3,0 -3,0 -3,0 -3,0 -2,0 -1,0")]
    [InlineData(StacksType.Zero, 2, "0,0 0,0")]
    public void Stacks_lie_as_their_type_says(StacksType type, int count, string places)
    {
        // Cards of 1 × 1.36 in a stack of 8 × 5.36.
        var cards = Lay(
            new()
            {
                stackType = type,
                cardScale = 1 / 2.94f,
                maxDeckCards = 3,
            },
            count
        );
        Assert.Equal(
            places,
            string.Join(
                ' ',
                cards.ConvertAll(card => $"{Short(card.CardPositioning.CurrentPos.X)},{Short(card.CardPositioning.CurrentPos.Y)}")
            )
        );
    }

    /// <summary>
    /// Three cards need 2 × 0.5 = 1 and keep their spacing. Nine would need 8 × 0.5 = 4, but room
    /// allows 2, so the step shrinks to 2 / 8 = 0.25.
    /// </summary>
    [Theory]
    [InlineData(3, "0 -0.5 -1")]
    [InlineData(9, "0 -0.25 -0.5 -0.75 -1 -1.25 -1.5 -1.75 -2")]
    public void Cards_of_a_column_lie_closer_before_they_leave_the_table(int count, string places)
    {
        var cards = Lay(
            new()
            {
                stackType = StacksType.VerticalTopFixed,
                spacing = 0.5f,
                room = 2,
            },
            count
        );
        Assert.Equal(places, string.Join(' ', cards.ConvertAll(card => Short(card.CardPositioning.CurrentPos.Y))));
    }

    /// <summary>
    /// Neighbours stand 8 degrees apart around the middle. An odd count has a card at 0; four cards
    /// start at 1.5 × 8 = 12.
    /// </summary>
    [Theory]
    [InlineData(3, "8 0 -8")]
    [InlineData(4, "12 4 -4 -12")]
    public void A_fan_opens_with_the_number_of_its_cards(int count, string angles)
    {
        var cards = Lay(new() { stackType = StacksType.CircleStack, stackHoldCardsPos = Mark(0) }, count);
        // CurrentAngle is a quaternion. For a turn about the z axis its Z is the sine of half the
        // angle, hence the arcsine and the doubling.
        Assert.Equal(
            angles,
            string.Join(' ', cards.ConvertAll(card => Short(float.RadiansToDegrees(2 * MathF.Asin(card.CardRotating.CurrentAngle.Z)))))
        );
        Assert.All(cards, card => Assert.Equal(1, card.CardPositioning.CurrentPos.Length(), 0.001f));
    }

    [Fact]
    public void A_hand_on_a_curve_keeps_its_order_and_glides_to_the_middle()
    {
        var curve = new CircleStacker
        {
            verticalOffset = 0,
            points = [Mark(6), Mark(2), Mark(-2), Mark(-6)],
            xMin = Mark(-6.5f),
            xMax = Mark(0),
        };
        var stack = Scenes.Place(new SceneObject("stack_p_1") { Components = { curve } });
        var cards = Enumerable.Range(0, 4).Select(_ => cardTemplate.Create(stack).Get<CardController>()!).ToList();
        // Known places before sorting make it visible below that the cards have not jumped.
        for (var i = 0; i < 4; i++)
            cards[i].Transform.Position = new(i, 0, 0);
        curve.Sort(cards, 50, 0.5f, 0.1f);

        // The targets run from 3 to 6, with their middle at 4.5, so the stack moves by -4.5 to
        // centre them. The cards still show 0 to 3 in world space although their parent has moved:
        // they have yet to glide.
        Assert.Equal(["3", "4", "5", "6"], cards.ConvertAll(card => Short(card.CardPositioning.CurrentPos.X)));
        Assert.Equal([48, 50, 52, 54], cards.ConvertAll(card => card.GetSortingOrder()));
        Assert.Equal(["0", "1", "2", "3"], cards.ConvertAll(card => Short(card.Transform.Position.X)));
        // They are going to lie from −1.5 to 1.5.
        Assert.Equal(-4.5f, stack.Transform.Position.X, 0.001f);
    }

    /// <summary>
    /// With useForOtherStacks off, the tag of the parent decides: the card under the object tagged
    /// as hand gets its veil, the other does not. An alpha of 128 is about half of 255.
    /// </summary>
    [Fact]
    public void Only_cards_of_the_own_hand_are_veiled()
    {
        var (hand, other) = (Scenes.Place(new SceneObject { Tag = CardTable.HandTag }), Scenes.Place(new SceneObject()));
        var (mine, theirs) = (cardTemplate.Create(hand).Get<CardController>()!, cardTemplate.Create(other).Get<CardController>()!);
        mine.EnableInvalidMask(true, useForOtherStacks: false);
        theirs.EnableInvalidMask(true, useForOtherStacks: false);
        Host.Seconds(0.5);
        Assert.Equal(128, mine.invalidMask.Sprite.Color.Alpha, 1.0);
        Assert.False(theirs.invalidMask.Object.ActiveSelf);

        // The veil that is just going comes back.
        mine.EnableInvalidMask(false, useForOtherStacks: false);
        // The pause is shorter than the 0.3 seconds allowed for hiding further down, so the veil
        // is called back on its way out. If the hiding were not cancelled, it would switch the
        // object off during the next half second.
        Host.Seconds(0.1);
        mine.EnableInvalidMask(true, useForOtherStacks: false);
        Host.Seconds(0.5);
        Assert.True(mine.invalidMask.Object.ActiveSelf);
        mine.EnableInvalidMask(false, useForOtherStacks: false);
        Host.Seconds(0.3);
        Assert.False(mine.invalidMask.Object.ActiveSelf);
    }

    /// <summary>
    /// The collider gives the layout its edges, 4 units to each side and 2.68 up and down. The
    /// cards are created once the stack is in the scene, and ReSort is called after the last one so
    /// that the layout sees the full count.
    /// </summary>
    List<CardController> Lay(StackSortingController layout, int count)
    {
        var stack = Scenes.Place(
            new SceneObject("stack_table")
            {
                Components =
                {
                    new BoxCollider { Size = new(8, 5.36f) },
                    new StackMarkerBounds(),
                    layout,
                },
            }
        );
        for (var i = 0; i < count; i++)
            cardTemplate.Create(stack);
        layout.ReSort("");
        return stack.GetAllInChildren<CardController>();
    }

    static Transform Mark(float x) => Scenes.Place(new SceneObject { Transform = { LocalPosition = new(x, 0, 0) } }).Transform;

    /// <summary>
    /// Rounding hides float noise, and the invariant culture keeps the decimal point the test cases
    /// use. 0.6800001 becomes 0.68 and 2.0 becomes 2.
    /// </summary>
    static string Short(float value) => Math.Round((decimal)value, 2).ToString("0.##", CultureInfo.InvariantCulture);
}
