using System.Numerics;
using Quorzel.Interface;

namespace Quorzel;

/// <summary>The counters that the winners have left fly onto the pictures of those who have lost.</summary>
sealed class Omani61WinningAnimator : StateWidget
{
    const int AboveSeats = 2000;
    const float Width = 62,
        Height = 84,
        Grown = 1.5f;

    /// <summary>As long as the results are on display.</summary>
    const double Waits = 5;

    static readonly PerRun<Omani61WinningAnimator?> current = new(() => null);

    protected override string[] events { get; } = ["change:gs:state"];

    [ReturnsAlive]
    public static Omani61WinningAnimator? ins => current.Value.OrNull();

    /// <summary>Where cards land: on the player's partners, and on the others.</summary>
    public required SceneObject[] pvStacks0 { get; init; }
    public required SceneObject[] pvStacks1 { get; init; }

    /// <summary>Those of the player's side lie at 0.</summary>
    public required SceneObject remainingCards0_Black { get; init; }
    public required SceneObject remainingCards0_Red { get; init; }
    public required SceneObject remainingCards1_Black { get; init; }
    public required SceneObject remainingCards1_Red { get; init; }

    /// <param name="ours">Where the counters of the player's side lie.</param>
    public static SceneObject Build(Vector2 ours, Vector2 theirs)
    {
        var animator = new Omani61WinningAnimator
        {
            pvStacks0 = [Head(2), Head(4)],
            pvStacks1 = [Head(1), Head(3), Head(5)],
            remainingCards0_Black = Cards("OurBlack", ours, ["clubs-3", "clubs-4", "clubs-5"]),
            remainingCards0_Red = Cards("OurRed", ours, ["diamonds-3", "diamonds-4", "diamonds-5"]),
            remainingCards1_Black = Cards("TheirBlack", theirs, ["clubs-4", "clubs-5"]),
            remainingCards1_Red = Cards("TheirRed", theirs, ["diamonds-4", "diamonds-5"]),
        };
        var all = new SceneObject("WinningAnimator")
        {
            Components =
            {
                new Canvas
                {
                    OverridesSorting = true,
                    SortingLayer = SortingLayer.InGame,
                    SortingOrder = AboveSeats,
                },
                animator,
            },
            Children =
            {
                animator.remainingCards0_Black,
                animator.remainingCards0_Red,
                animator.remainingCards1_Black,
                animator.remainingCards1_Red,
            },
        };
        foreach (var head in (SceneObject[])[.. animator.pvStacks0, .. animator.pvStacks1])
            all.Children.Add(head);
        return all;
    }

    public IEnumerator<Wait> RunAnimation()
    {
        yield return Wait.Seconds(Waits);
        var me = GameStore.GetMyIndex() % 2;
        var winner = Omani61.CountersOf(0) > 2 ? 1 : 0;
        var (cards, targets) =
            me == winner
                ? (me == 1 ? remainingCards0_Black : remainingCards0_Red, pvStacks1)
                : (me == 1 ? remainingCards1_Red : remainingCards1_Black, pvStacks0);
        for (var i = 0; i < targets.Length; i++)
            Routines.Start(AnimateCard(cards.Children[i], targets[i]), GameStore.GAME_COROUTINES);
    }

    public static IEnumerator<Wait> AnimateCard(SceneObject card, SceneObject target)
    {
        card.SetActive(true);
        card.Transform.ScaleTo(Grown, 0.2).Ease(Ease.OutBack);
        yield return Wait.Seconds(0.25);
        card.Transform.MoveTo(target.Transform.Position with { Z = 0 }, 0.5).Ease(Ease.InCubic);
        yield return Wait.Seconds(0.05);
        card.Transform.SpinTo(-388, 0.45).Ease(Ease.InSine);
        yield return Wait.Seconds(0.45);
        card.Transform.LocalTurnTo(-22, 0.05);
        yield return Wait.Seconds(0.05);
        card.Transform.LocalTurnTo(-14, 0.1);
    }

    /// <summary>Another game may follow at the same table.</summary>
    public override void Change()
    {
        if (GameStore.InState(["between_hands", "after_hands"]))
            return;
        foreach (var cards in (SceneObject[])[remainingCards0_Black, remainingCards0_Red, remainingCards1_Black, remainingCards1_Red])
            for (var i = 0; i < cards.ChildCount; i++)
                PutBack(cards.Children[i], i);
    }

    protected override void WhenCreated() => current.Value = this;

    static void PutBack(SceneObject card, int place)
    {
        card.SetActive(false);
        (card.Transform.AnchoredPosition, card.Transform.Angle, card.Transform.LocalScale) = (new((place - 1) * Width, 0), 0, Vector3.One);
    }

    static SceneObject Cards(string name, Vector2 place, string[] faces)
    {
        var cards = new SceneObject(name) { Transform = { AnchoredPosition = place } };
        foreach (var face in faces)
            cards.Children.Add(new Artwork("Cards/mini/" + face, Width, Height));
        for (var i = 0; i < faces.Length; i++)
            PutBack(cards.Children[i], i);
        return cards;
    }

    /// <summary>The upper edge of a seat's picture.</summary>
    static SceneObject Head(int screenSeat)
    {
        var seat = TableLayout.Current.Seats[screenSeat];
        return new($"Head{screenSeat}") { Transform = { AnchoredPosition = seat.Middle + new Vector2(0, seat.Radius) } };
    }
}
