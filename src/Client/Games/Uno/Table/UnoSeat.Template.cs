using System.Numerics;
using Quorzel.Interface;

namespace Quorzel;

sealed partial class UnoSeat
{
    /// <summary>Above the cards and the pictures of the seats.</summary>
    const int OnTop = 1100;

    const float PlusSize = 124,
        BadgeSize = 60,
        CallHeight = 84,
        BelowPicture = 6;

    /// <summary>Above the picture, or beside it where the mark of the player's turn is above.</summary>
    Vector2 PlusPlace =>
        TableLayout.Current.Seats[Index].IsBesideHand
            ? new Vector2(-95 * TableLayout.AfterReading, 30)
            : new Vector2(0, TableLayout.Between(64, 96));

    public static SceneObject BuildAll()
    {
        var seats = new SceneObject("Effects")
        {
            Components =
            {
                new Canvas
                {
                    OverridesSorting = true,
                    SortingLayer = SortingLayer.InGame,
                    SortingOrder = OnTop,
                },
            },
        };
        seats.Transform.Fill();
        for (var seat = 0; seat < TableLayout.Current.Seats.Length; seat++)
            seats.Children.Add(Build(seat, TableLayout.Current.Seats[seat]));
        return seats;
    }

    static SceneObject Build(int screenSeat, SeatPlace place)
    {
        var (mark, plus, text) = (new Image { TakesRays = false }, new TransparencyGroup(), Theme.Display3.Label(Theme.Ivory));
        var (badge, call) = (BadgeAt(place.Radius), CallOf(place));
        var sparks = new ParticleEmitter
        {
            Sprite = Resources.Load<Sprite>("Icons/star"),
            PlayWhenEnabled = false,
            Burst = 18,
            Area = new(place.Radius),
            Lifetime = new(0.5f, 0.9f),
            Speed = new(120, 360),
            Size = new(12, 30),
            SizeOverLife = [0.5f, 1, 0],
            Spin = new(-90, 90),
        };
        return new SceneObject($"Effects{screenSeat}")
        {
            Transform = { AnchoredPosition = place.Middle },
            Components =
            {
                new UnoSeat
                {
                    Index = screenSeat,
                    Mark = mark,
                    Plus = plus,
                    PlusText = text,
                    Badge = badge,
                    Call = call,
                    Sparks = sparks,
                },
            },
            Children =
            {
                new SceneObject("Sparks") { Components = { sparks } },
                new SceneObject("Mark") { Transform = { Size = new(2 * place.Radius + BelowPicture) }, Components = { mark } },
                new Artwork("Sprites/Uno/plus", PlusSize)
                {
                    Components = { plus },
                    Children = { new Words("Text", text) { Transform = { Size = new(PlusSize) } } },
                },
                badge,
                call,
            },
        };
    }

    static SceneObject BadgeAt(float radius) =>
        new Artwork("Sprites/Uno/last-card", BadgeSize)
        {
            Object = { ActiveSelf = false },
            Transform = { AnchoredPosition = new(radius * 0.8f, radius * 0.8f) },
        };

    /// <summary>Beside the picture at the far end, where there is no room above it.</summary>
    static SceneObject CallOf(SeatPlace place)
    {
        var text = Theme.Title1.Label(Theme.Ink);
        text.Wraps = false;
        return new Row("Call", 12, Alignment.MiddleCenter)
        {
            Object = { ActiveSelf = false },
            Transform = { AnchoredPosition = place.Side == TableSide.Far ? new(place.Radius + 130, 24) : new(0, place.Radius + 76) },
            Padding = new(Theme.Space.BetweenBlocks, 8),
            Components =
            {
                new RoundedImage
                {
                    Color = Theme.Ivory,
                    Radius = Corners.Pill,
                    Shadow = Theme.Rest,
                    TakesRays = false,
                },
                new ContentFitter { Width = Fit.Preferred, Height = Fit.Preferred },
            },
            Children =
            {
                new Artwork("Sprites/Uno/last-card", CallHeight - 16),
                new Words("Text", text) { Term = "ingame.uno.uno_call" },
            },
        };
    }
}
