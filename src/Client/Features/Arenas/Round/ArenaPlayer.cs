/*
 * Draws one seat of the row of players and moves it between three looks: green, red and out. Build
 * lays two coloured zones, a column with picture, name and score, and a dark veil over one
 * another; UpdateStatus fades between them and hands the numbers to Count and ShowRank. The widget
 * belongs inside a seat, because Resize widens its parent and not the widget itself. What is shown
 * is kept in Score, Rank and userId, so that the next call goes on from there.
 */
using System.Numerics;
using Quorzel.Interface;
using Quorzel.Models;
using SkiaSharp;

namespace Quorzel;

/// <summary>Where a player stands in a round: at or above the score that lets him stay, below it, or out.</summary>
enum PlayerStatus
{
    WithinGreenZone,
    WithinRedZone,
    Eliminated,
}

/// <summary>One player of the row above an arena's table: `ArenaPlayer.Build()`, inside a seat whose width it sets.</summary>
sealed class ArenaPlayer : Component
{
    public const float RectHeight = 228;
    public const double TransitionDuration = 0.25;

    const float Width = 118,
        OwnWidth = 142,
        OwnRise = 12,
        Sinks = 24,
        Picture = 88,
        SmallestName = 22;
    const double Counting = 0.5;

    static readonly SKColor green = new(0xFF123F39),
        ownGreen = new(0xFF1B7352),
        red = new(0xFF46161F),
        ownRed = new(0xFF8C2336);

    public required PlayerPicture avatarNewUI { get; init; }
    public required LoginTextUI loginTextUI { get; init; }
    public required Label scoreText { get; init; }
    public required Label rankText { get; init; }
    public required SceneObject badgeContainer { get; init; }
    public required RoundedImage mainContainerImage { get; init; }
    public required RoundedImage redContainerImage { get; init; }
    public required RoundedImage blackoutContainerImage { get; init; }
    public required LayoutElement NameRoom { get; init; }

    /// <summary>As shown, or on their way there.</summary>
    public float Score { get; private set; }
    /// <summary>
    /// The rank last asked for, set at once while the text is still counting towards it; 0 when a
    /// dash is shown.
    /// </summary>
    public int Rank { get; private set; }

    /// <summary>
    /// Whose picture and name are shown, so that they are set again only when the seat gets another
    /// user.
    /// </summary>
    long userId;

    public static SceneObject Build()
    {
        var (name, score, rank) = (
            Theme.Caption2.Label(Theme.Ivory),
            Theme.Title3.Label(Theme.Ivory, "0"),
            Theme.Body2_Bold.Label(Theme.Ink)
        );
        // On one line, or a number would break in two while its seat is changing width.
        name.Wraps = score.Wraps = rank.Wraps = false;
        var (picture, room) = (new PlayerPicture(Picture), new LayoutElement { PreferredHeight = 40 });
        var badge = new SceneObject("Rank")
        {
            ActiveSelf = false,
            Transform =
            {
                AnchorMin = new(0, 1),
                AnchorMax = new(0, 1),
                Size = new(44),
                AnchoredPosition = new(6, -6),
            },
            Components =
            {
                new RoundedImage
                {
                    Color = Theme.BrassLight,
                    Radius = Corners.Pill,
                    TakesRays = false,
                },
                new LayoutElement { IgnoresLayout = true },
            },
            Children = { new Filling("Number", rank, new Upright()) },
        };
        // Hung on the picture, so that it moves with it; IgnoresLayout keeps it out of any layout
        // there.
        picture.Children.Add(badge);
        var player = new ArenaPlayer
        {
            avatarNewUI = picture,
            loginTextUI = new()
            {
                login = name,
                changeLanguageDirection = false,
                smallestSize = SmallestName,
            },
            scoreText = score,
            rankText = rank,
            badgeContainer = badge,
            mainContainerImage = Zone(),
            redContainerImage = Zone(),
            blackoutContainerImage = new()
            {
                Color = Theme.Night.WithAlpha(0),
                Radius = Theme.Radius.Button,
                TakesRays = false,
            },
            NameRoom = room,
        };
        // The order of the children is the order of drawing: the zones lie behind the column, and
        // the veil comes last to darken it all.
        return new Filling("ArenaPlayer", player)
        {
            Children =
            {
                new Filling("Green", player.mainContainerImage),
                new Filling("Red", player.redContainerImage),
                new Filling(
                    "Column",
                    new VerticalGroup
                    {
                        Padding = new(4, 4, 20, 8),
                        Spacing = 4,
                        Alignment = Alignment.UpperCenter,
                    }
                )
                {
                    Children =
                    {
                        picture,
                        new SceneObject("Name")
                        {
                            Components = { player.loginTextUI, room },
                            Children = { new Filling("Text", name, new Upright()) },
                        },
                        new Words("Score", score),
                    },
                },
                new Filling("Veil", player.blackoutContainerImage),
            },
        };
    }

    /// <param name="rank">From 1; less for none.</param>
    public void UpdateStatus(ArenaMinUser user, int rank, float score, PlayerStatus status, bool isLocalPlayer)
    {
        // Scores come far more often than users change, so picture and name are left alone while
        // the id is the same.
        if (user.id != userId)
        {
            userId = user.id;
            avatarNewUI.Component.SetUser(user);
            loginTextUI.SetUser(user);
        }
        var (isOut, isRed) = (status == PlayerStatus.Eliminated, status == PlayerStatus.WithinRedZone);
        // Once out, the player's own seat shrinks from 142 to 118 like the others, and it sinks by
        // 24 instead of rising by 12.
        Resize(isLocalPlayer && !isOut ? OwnWidth : Width);
        Transform
            .AnchoredMoveYTo(
                isOut ? -Sinks
                    : isLocalPlayer ? OwnRise
                    : 0,
                TransitionDuration
            )
            .Ease(Ease.OutSine);
        // Takes the new colour but keeps the present opacity, so that the fades below start from
        // what is on the screen and nothing flashes.
        mainContainerImage.Color = (isLocalPlayer ? ownGreen : green).WithAlpha(mainContainerImage.Color.Alpha);
        redContainerImage.Color = (isLocalPlayer ? ownRed : red).WithAlpha(redContainerImage.Color.Alpha);
        foreach (var zone in new[] { mainContainerImage, redContainerImage })
            (zone.OutlineColor, zone.OutlineWidth) = (Theme.BrassLight, isLocalPlayer ? 4 : 0);
        // Of the two zones at most one is lit: green for whoever stays, red for whoever is below
        // the score, none for whoever is out, who gets the veil at 0.65 instead.
        mainContainerImage.FadeTo(isOut || isRed ? 0 : 1, TransitionDuration).Ease(Ease.OutSine);
        redContainerImage.FadeTo(isRed ? 1 : 0, TransitionDuration).Ease(Ease.OutSine);
        blackoutContainerImage.FadeTo(isOut ? 0.65f : 0, TransitionDuration).Ease(Ease.OutSine);
        avatarNewUI.Rim.OutlineColor =
            isOut ? Theme.Line
            : isRed ? Theme.Coral
            : Theme.Mint;
        // The score of whoever is out is hidden and not counted, so the score passed for
        // Eliminated has no effect and Score keeps its last value.
        scoreText.Object.SetActive(!isOut);
        if (!isOut)
            Count(score);
        badgeContainer.SetActive(isLocalPlayer && !isOut);
        // Anything below 1 becomes 0, which ShowRank writes as a dash.
        if (badgeContainer.ActiveSelf)
            ShowRank(Math.Max(0, rank));
    }

    void Resize(float width)
    {
        // The name gets 12 less than the seat: 130 in the player's own, 106 in the others. It
        // changes at once, while the seat takes its 0.25 seconds; without a parent there is only
        // this.
        NameRoom.Width = width - 12;
        if (Object.Parent?.Transform is { } seat)
            seat.SizeDeltaTo(new Vector2(width, RectHeight), TransitionDuration).Ease(Ease.OutSine);
    }

    void Count(float score)
    {
        // Nothing to count when the number is there already. An empty text is written all the
        // same, even if the score has not changed.
        if (score == Score && scoreText.Text != "")
            return;
        Tweens.Kill(scoreText);
        // Every step writes the number on its way into Score as well as into the text. A count
        // from 0 to 100 that is stopped at 60 thus goes on from 60, not from 0 or 100.
        Tweens.To(scoreText, _ => Score, (text, shown) => text.Text = (Score = shown).Grouped(), score, Counting).Ease(Ease.OutCubic);
    }

    void ShowRank(int rank)
    {
        if (rank == 0)
            rankText.Text = "-";
        else
            rankText.DOTextInt(Rank, rank, TransitionDuration).After(TransitionDuration);
        // Set after the tween was given the old rank: going from 5 to 3 counts from 5, and the
        // next change starts from 3.
        Rank = rank;
    }

    /// <summary>
    /// Unseen at first; the first UpdateStatus lights the one that is needed.
    /// </summary>
    static RoundedImage Zone() =>
        new()
        {
            Color = green.WithAlpha(0),
            Radius = Theme.Radius.Button,
            TakesRays = false,
        };
}
