using Quorzel.Interface;

namespace Quorzel;

/// <summary>Between the players of a race: what is left of the time, and the crown of whoever leads.</summary>
static class RaceStrip
{
    const float CrownSize = 52;

    public static SceneObject Build(SolitaireUIController controller)
    {
        var time = Theme.Title1.Label(Theme.Ivory);
        time.Wraps = false;
        var frame = Theme.Pill.Image(takesRays: false);
        var countdown = new TimeCountdown
        {
            countdown = time,
            frameTimer = frame,
            StaysWhite = SolitaireHelper.IsSinglePlayerGame(),
        };
        (controller.solitaireCountdown, controller.currentMoves) = (countdown, time);
        // Who plays alone may count moves there, and has the room of the other player.
        var (place, width) = SolitaireHelper.IsSinglePlayerGame() ? (115, 340) : (9, 156);
        return new SceneObject("Race")
        {
            Transform = { AnchoredPosition = TableLayout.Current.Seats[0].Middle with { X = 0 }, Size = new(1000, 140) },
            Components = { new TableLight() },
            Children =
            {
                new SceneObject("Time")
                {
                    Transform = { AnchoredPosition = new(place * TableLayout.AfterReading, 0), Size = new(width, 80) },
                    Components = { frame, countdown },
                    Children = { new Words("Text", time) { Transform = { Size = new(width - 6, 70) } } },
                },
                new SceneObject("Crown")
                {
                    // It sits on the pictures.
                    Transform =
                    {
                        AnchoredPosition = new(0, LeaderCrown.Above),
                        Size = new(CrownSize),
                        LocalScale = System.Numerics.Vector3.Zero,
                    },
                    Components =
                    {
                        new Image { Sprite = Resources.Load<Sprite>("Solitaire/crown"), TakesRays = false },
                        new LeaderCrown(),
                        new Canvas { OverridesSorting = true, SortingLayer = SortingLayer.ParticlesInGame },
                    },
                },
            },
        };
    }
}
