using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel;

/// <summary>A seat at a table of the bracket: who sits there, and whether he goes on.</summary>
sealed class TreeSeat : Component
{
    const float PictureSize = 84,
        PlateHeight = 40,
        PlateDrop = 50,
        CheckSize = 36,
        Lost = .42f;
    const float WidestName = 150,
        SmallestName = 24;

    public required PlayerPicture avatar { get; init; }
    public required LoginTextUI login { get; init; }
    public required Label name { get; init; }
    public required RoundedImage plate { get; init; }
    public required RoundedImage empty { get; init; }
    public required SceneObject check { get; init; }
    public required TransparencyGroup group { get; init; }
    public required RoundedImage frame { get; init; }

    /// <summary>What a press on the seat does.</summary>
    public Action? Pressed { get; set; }

    /// <summary>The player's frame is lit, because he is chosen.</summary>
    public bool IsChosen
    {
        set => frame.Object.SetActive(value);
    }

    public static SceneObject Build(int index)
    {
        var picture = new PlayerPicture(PictureSize);
        var label = Theme.Caption2.Label(Theme.Ivory);
        (label.IsBold, label.Wraps) = (true, false);
        var plate = Theme.Pill.Image();
        var empty = new RoundedImage
        {
            Color = Theme.Night.WithAlpha(140),
            Radius = Corners.Pill,
            OutlineColor = Theme.Line,
            OutlineWidth = 3,
        };
        var frame = new RoundedImage
        {
            IsHollow = true,
            Radius = Corners.Pill,
            OutlineColor = Theme.BrassLight,
            OutlineWidth = 8,
            TakesRays = false,
        };
        var check = new SceneObject("Check")
        {
            ActiveSelf = false,
            Transform = { Size = new(CheckSize), AnchoredPosition = new(PictureSize * .36f, PictureSize * .36f) },
            Components =
            {
                new RoundedImage
                {
                    Color = Theme.Mint,
                    Radius = Corners.Pill,
                    OutlineColor = Theme.Night,
                    OutlineWidth = 3,
                    TakesRays = false,
                },
            },
            Children = { new Icon("check", Theme.Ink, CheckSize * .7f) },
        };
        var seat = new TreeSeat
        {
            avatar = picture,
            name = label,
            login = new() { login = label, changeLanguageDirection = false },
            plate = plate,
            empty = empty,
            check = check,
            frame = frame,
            group = new(),
        };
        picture.Pressed = seat.Press;
        var nameplate = new SceneObject("Login")
        {
            Transform = { AnchoredPosition = new(0, -PlateDrop), Size = new(0, PlateHeight) },
            Components =
            {
                plate,
                seat.login,
                new HorizontalGroup { Padding = new(16, 0), Alignment = Alignment.MiddleCenter },
                new ContentFitter { Width = Fit.Preferred },
            },
            Children = { new Words("Name", label) },
        };
        return new($"Seat{index}")
        {
            Transform = { Size = new(PictureSize) },
            Components =
            {
                seat,
                seat.group,
                new Button { Tints = Tints.None, Clicked = { seat.Press } },
            },
            Children =
            {
                new SceneObject("Empty") { Transform = { Size = new(PictureSize) }, Components = { empty } },
                picture,
                new SceneObject("YellowBorder")
                {
                    ActiveSelf = false,
                    Transform = { Size = new(PictureSize + 20) },
                    Components = { frame },
                },
                check,
                nameplate,
            },
        };
    }

    /// <param name="winners">Of the table, or of the whole competition once it is decided.</param>
    /// <param name="isDecided">Whoever is not among them has lost.</param>
    /// <param name="isFinal">Only there winners are checked off.</param>
    public void Show(CompetitionUser? player, HashSet<long> winners, bool isDecided, bool isFinal)
    {
        var user = player?.user;
        avatar.Object.SetActive(user is not null);
        plate.Object.SetActive(user is not null);
        if (user is null)
        {
            check.SetActive(false);
            group.Alpha = 1;
            return;
        }
        var (isMe, hasWon) = (SignedIn.Is(user), winners.Contains(user.id));
        avatar.Component.SetUser(user);
        if (IsAnonymous(isMe) && user.login?.Split('_') is [_, var number, ..])
            name.Text = I18n.T("quorzel.player", "NUM", number);
        else
            RunTimeTextFixer.FixShortened(name, user.login ?? "", WidestName, Theme.Caption2.Size, SmallestName);
        name.Color = isMe ? Theme.Ink : Theme.Ivory;
        (plate.Color, plate.OutlineColor) = isMe ? (Theme.Brass, Theme.BrassLight) : (Theme.Night, Theme.Line);
        (avatar.Rim.OutlineColor, avatar.Rim.OutlineWidth) =
            hasWon ? (Theme.Mint, 6)
            : isMe ? (Theme.BrassLight, 6)
            : (Theme.Line, 3);
        check.SetActive(hasWon && isFinal);
        group.Alpha = isDecided && !hasWon ? Lost : 1;
    }

    static bool IsAnonymous(bool isMe) =>
        !isMe && CompetitionsHelper.IsSystemShuffleComp() && !CompetitionsHelper.ShouldShowHiddenPlayers();

    void Press() => Pressed?.Invoke();
}
