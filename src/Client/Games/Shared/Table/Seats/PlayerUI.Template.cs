using System.Numerics;
using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel;

public sealed partial class PlayerUI
{
    const float FrameWidth = 15,
        RingWidth = 12,
        ShortInfo = 90,
        TurnMark = 100,
        AboveTurnMark = 56,
        BelowPicture = 25,
        OwnAway = 96;

    /// <summary>Of the radius: where what belongs to a picture lies on its rim.</summary>
    const float Corner = 0.85f;

    static readonly SKColor emptyRing = new(0xFF3A2F1A);

    /// <summary>
    /// A whole seat in its place at the table: picture, ring, name, what the player has bid and taken,
    /// and a button while it is free. Those who play see the bottom seat in another form than watchers do.
    /// </summary>
    /// <param name="screenSeat">0 is at the bottom; the others follow counter-clockwise.</param>
    /// <param name="isPlaying">The player's own seat.</param>
    public static SceneObject Seat(int screenSeat, bool isPlaying = false)
    {
        var place = TableLayout.Current.Seats[screenSeat];
        // Players know their own name, those who watch don't.
        if (!isPlaying && !place.ShowsName)
            place = place with { ShowsName = true, HasPlateBeside = true };
        var radius = place.Radius;
        var name = isPlaying ? $"Player{screenSeat}Playing" : $"Player{screenSeat}";
        var plate = new SeatPlate(screenSeat, place);
        plate.Transform.AnchoredPosition = PlateAt(place, plate.Transform.Size.X);
        var picture = new PlayerPicture(2 * radius, "Picture");
        var (sit, away) = (SitHere(radius), Away(radius, isPlaying));
        var player = new PlayerUI
        {
            index = screenSeat,
            sitButton = sit,
            awayIcon = away,
            scoreBadge = plate.Score,
        };
        var ring = new TurnRing
        {
            Color = Theme.BrassLight,
            Width = RingWidth,
            TakesRays = false,
        };
        var timer = new TimerCircleUI
        {
            timeImg = ring,
            loginNew = plate.Login,
            loginBackground = plate.Background,
            glassObj = plate.Rim,
            glowImage = picture.Object.Find("Glow")!.Get<Image>()!,
            playerUI = player,
            glowADD = Sparks(new(radius), 14),
            particlesEmit = Sparks(Vector2.Zero, 30),
            lightSweep = Light(radius),
            emptyBarObj = Round(
                "EmptyBar",
                radius + FrameWidth,
                new RoundedImage
                {
                    IsHollow = true,
                    OutlineColor = emptyRing,
                    OutlineWidth = RingWidth,
                }
            ),
            timerObj = Round("TurnRing", radius + FrameWidth, ring),
            pulse = new PlayerTurnGlowEffect
            {
                effectImage = ring,
                runEffectOnEnable = true,
                runFadingEffect = true,
                endAlpha = 0.35f,
                Enabled = false,
            },
        };
        timer.timerObj.Components.Add(timer.pulse);
        var sparks = new SceneObject("Sparks")
        {
            ActiveSelf = false,
            Children =
            {
                new SceneObject("End")
                {
                    Transform = { AnchoredPosition = new(0, radius + FrameWidth - RingWidth / 2) },
                    Components = { timer.particlesEmit },
                },
            },
        };
        timer.sparksTimerParticleHolder = sparks.Transform;
        var seat = new SceneObject(name)
        {
            Tag = name,
            Transform = { AnchoredPosition = place.Middle, Size = new(2 * (radius + FrameWidth)) },
            Components = { player, new TableLight() },
            Children =
            {
                timer.lightSweep,
                new SceneObject("Avatar")
                {
                    Components = { new AvatarUI { avatarNewUI = picture.Component } },
                    Children = { Round("Frame", radius + FrameWidth, new RoundedImage { Color = Theme.Night }), picture },
                },
                new SceneObject("Timer")
                {
                    Components = { timer },
                    Children =
                    {
                        timer.emptyBarObj,
                        timer.timerObj,
                        sparks,
                        new SceneObject("Glitter") { ActiveSelf = false, Components = { timer.glowADD } },
                    },
                },
                VoiceChatUI.Build(screenSeat, radius + FrameWidth),
                plate,
                away,
                HandInfo(screenSeat, place),
                sit,
                PhraseParent(place, isPlaying),
            },
        };
        if (isPlaying && place is { BarLength: 0, ShowsTurn: true } && GameStore.gameModule is not { TakesTurns: false })
            seat.Children.Add(YourTurn(place));
        return seat;
    }

    static Vector2 PlateAt(SeatPlace place, float width) =>
        place switch
        {
            { ShowsName: false } => new(PlateDirection(place) * Corner * place.Radius, -Corner * place.Radius),
            { HasPlateBeside: true } => new(PlateDirection(place) * (place.Radius + FrameWidth + width / 2 - 8), 0),
            _ => new(-Overhang(place), -place.Radius - BelowPicture),
        };

    /// <summary>How far the plate would stand out beyond the edge of the screen.</summary>
    static float Overhang(SeatPlace place) =>
        MathF.CopySign(
            MathF.Max(0, MathF.Abs(place.Middle.X) + place.PlateWidth / 2 + Theme.Hairline - TableLayout.Current.Screen.X / 2),
            place.Middle.X
        );

    static int PlateDirection(SeatPlace place) => place.BarLength > 0 ? -MathF.Sign(place.Middle.X) : TableLayout.AfterReading;

    /// <summary>Shines from behind the picture of whoever is to move.</summary>
    static SceneObject Light(float radius)
    {
        var light = Round(
            "LightSweep",
            radius + FrameWidth,
            new RoundedImage { Color = Theme.Night, Shadow = new(Vector2.Zero, 56, Theme.Brass.WithAlpha(200)) }
        );
        light.ActiveSelf = false;
        return light;
    }

    static ParticleEmitter Sparks(Vector2 area, float rate) =>
        new()
        {
            Sprite = Resources.Load<Sprite>("Icons/star"),
            Area = area,
            Rate = rate,
            Lifetime = new(0.4f, 0.8f),
            Speed = new(10, 50),
            Size = new(8, 16),
            SizeOverLife = [1, 0],
            Spin = new(-90, 90),
        };

    static SceneObject SitHere(float radius) =>
        new("SitHere")
        {
            ActiveSelf = false,
            Transform = { Size = new(2 * (radius + FrameWidth)) },
            Components =
            {
                new RoundedImage { Color = Theme.Night, Radius = Corners.Pill },
                new Button(),
                new SitHereUI(),
            },
            Children = { new Artwork("Marks/free-seat", 2 * radius) },
        };

    /// <summary>The player's own leads back to the game.</summary>
    static SceneObject Away(float radius, bool isOwn)
    {
        var size = isOwn ? OwnAway : 56;
        var away = new SceneObject("Away")
        {
            ActiveSelf = false,
            Transform = { AnchoredPosition = new(-radius * 0.75f, radius * 0.75f), Size = new(size) },
            Components =
            {
                new RoundedImage
                {
                    Color = isOwn ? Theme.Brass : Theme.Reef,
                    Radius = Corners.Pill,
                    OutlineColor = Theme.Night,
                    OutlineWidth = 4,
                    TakesRays = isOwn,
                },
            },
            Children = { new Icon(isOwn ? "play" : "pause", isOwn ? Theme.Ink : Theme.Mist, size * 4 / 7) },
        };
        if (isOwn)
            away.Components.Add(new Button { Clicked = { ComeBack } });
        return away;
    }

    static void ComeBack()
    {
        if (GameStore.IsAway(GameStore.GetMyIndex()))
            GameStore.UnsetAwayPlayer();
        else
            GameStore.UnsetIdle();
    }

    static SceneObject HandInfo(int screenSeat, SeatPlace seat)
    {
        var corner = seat.Radius * Corner;
        var place = seat is { HasPlateBeside: true, Side: TableSide.Far }
            ? new Vector2(PlateDirection(seat) * -corner, -corner)
            : new(corner, corner);
        if (GameStore.gameModule?.SeatBadge(screenSeat) is { } badge)
        {
            badge.Transform.AnchoredPosition = place;
            return badge;
        }
        // Long words grow towards the table.
        var growth = seat.Side == TableSide.Right ? 1 : 0.5f;
        place.X += growth == 1 ? ShortInfo / 2 : 0;
        var text = new Words("Text", Theme.ButtonS, Theme.BrassLight);
        var suit = new ContractMark(40, "Suit");
        return new Row("HandInfo", 6, Alignment.MiddleCenter)
        {
            Transform =
            {
                Pivot = new(growth, 0.5f),
                AnchoredPosition = place,
                Size = new(0, 52),
            },
            Padding = new(16, 6),
            Components =
            {
                new RoundedImage
                {
                    Color = Theme.Reef,
                    Radius = Corners.Pill,
                    OutlineColor = Theme.Night,
                    OutlineWidth = 4,
                    TakesRays = false,
                },
                new ContentFitter { Width = Fit.Preferred },
                new PlayerHandInfo
                {
                    Index = screenSeat,
                    infoText = text,
                    suitImage = suit,
                },
            },
            Children = { text, suit },
        };
    }

    /// <summary>
    /// Where the player's bubbles stand: their corner that the pivot names lies here. They grow into free cloth,
    /// away from the trick, the own hand and the edge of the screen.
    /// </summary>
    static SceneObject PhraseParent(SeatPlace seat, bool isPlaying)
    {
        var beside = seat.Radius + FrameWidth + 12;
        var side = MathF.Sign(seat.Middle.X);
        var after = TableLayout.AfterReading;
        var (place, pivot) = seat switch
        {
            // Towards the middle, as there is nothing on the other side.
            { BarLength: > 0, Middle.Y: > 0 } => (
                new Vector2(-PlateDirection(seat) * beside, -beside),
                new(PlateDirection(seat) > 0 ? 0 : 1, 1)
            ),
            { BarLength: > 0 } => (new Vector2(-PlateDirection(seat) * beside, beside), new(PlateDirection(seat) > 0 ? 0 : 1, 0)),
            // In the corner of a board.
            { ShowsTurn: false } => (
                new Vector2(after * -seat.Radius, TowardsTable(seat) * beside),
                new Vector2(after > 0 ? 0 : 1, TowardsTable(seat) > 0 ? 0 : 1)
            ),
            // Above the mark of the player's turn.
            { IsBesideHand: true } => (new Vector2(side * beside, beside + (isPlaying ? TurnMark : 0)), new Vector2(side > 0 ? 1 : 0, 0)),
            { Side: TableSide.Right } => (new Vector2(106, beside), new Vector2(1, 0)),
            { Side: TableSide.Left } => (new Vector2(-106, beside), new Vector2(0, 0)),
            { Side: TableSide.Near, HasPlateBeside: true } => (
                new Vector2(after * -beside, AboveTurnMark),
                new Vector2(after > 0 ? 1 : 0, 0)
            ),
            // The other side has the mark of the player's turn, or the plate.
            _ => (new Vector2(after * -beside, 0), new Vector2(after > 0 ? 1 : 0, 0.5f)),
        };
        return new SceneObject("PhraseParent")
        {
            Transform =
            {
                AnchoredPosition = place,
                Pivot = pivot,
                Size = Vector2.Zero,
            },
        };
    }

    /// <summary>Upwards or downwards, as the table lies from there.</summary>
    static int TowardsTable(SeatPlace seat) => seat.Side == TableSide.Near ? 1 : -1;

    static SceneObject YourTurn(SeatPlace seat)
    {
        var after = seat.HasPlateBeside ? -TableLayout.AfterReading : TableLayout.AfterReading;
        var edge = seat.Radius + FrameWidth;
        var mark = new SceneObject("Mark")
        {
            ActiveSelf = false,
            Transform =
            {
                Pivot = new(
                    seat.IsBesideHand ? 0.5f
                        : after > 0 ? 0
                        : 1,
                    0.5f
                ),
                Size = new(0, 84),
            },
            Components =
            {
                new RoundedImage
                {
                    Color = Theme.Brass,
                    Radius = Corners.Pill,
                    Shadow = Theme.Rest,
                    TakesRays = false,
                },
                new HorizontalGroup { Alignment = Alignment.MiddleCenter, Padding = new(42, 0) },
                new ContentFitter { Width = Fit.Preferred },
            },
            Children = { new Words("Text", Theme.Title1, Theme.Ink) { Term = "ingame.your_turn" } },
        };
        return new SceneObject("YourTurn")
        {
            Transform = { AnchoredPosition = seat.IsBesideHand ? new(0, edge + 58) : new(after * (edge + 29), 6), Size = Vector2.Zero },
            Components =
            {
                new SetActiveOnPlayerTurn { playerUiIndex = 0, toSetActive = mark },
            },
            Children = { mark },
        };
    }

    static SceneObject Round(string name, float radius, Graphic graphic)
    {
        graphic.TakesRays = false;
        if (graphic is RoundedImage image)
            image.Radius = Corners.Pill;
        return new SceneObject(name) { Transform = { Size = new(2 * radius) }, Components = { graphic } };
    }
}
