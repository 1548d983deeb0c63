/*
 * Draws one slot of the trophy wall: niche, picture, board, name and a star for the featured
 * trophy. Make builds the slot and LoadAvatar fills it, with one overload for trophies of the
 * catalogue and one for won ones, which turns the slot to colour. Texts and niche change at once,
 * while the picture loads on its own and takes its colour when it arrives. A press goes to the
 * handler given to Make, and OpenTrophyProfile opens the profile for won trophies only.
 */
using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel;

/// <summary>A trophy in its niche: in colour if the club has won it, else as a shape.</summary>
sealed class TrophyShelf : Component
{
    /// <summary>
    /// The niche's width over its height: a slot 184 wide has a niche 232 high.
    /// </summary>
    const float NicheShare = 184f / 232,
        PictureShare = 0.86f,
        Board = 20,
        NameHeight = 56;
    /// <summary>
    /// How long a loaded picture may stay in the cache.
    /// </summary>
    const int Days = 30;

    /// <summary>
    /// Tints the picture of a trophy not won, so that only its dark outline is seen.
    /// </summary>
    static readonly SkiaSharp.SKColor Shape = new(0xFF303030);

    public required Label TrophyName { get; init; }
    public required Image trophyAvatar { get; init; }
    public required Image niche { get; init; }
    public required SceneObject skeletonLoading { get; init; }

    /// <summary>On the trophy that the club is proudest of.</summary>
    public required SceneObject featured { get; init; }
    public required Action<TrophyShelf> Pressed { get; init; }

    /// <summary>-1 for one that the club hasn't won.</summary>
    public int trophyId { get; private set; } = -1;

    /// <summary>
    /// Set by the overload for won trophies and not taken back, so a slot once won stays in colour.
    /// </summary>
    public bool isAcquired { get; private set; }

    public AcquiredTrophy? trophy { get; private set; }

    /// <summary>
    /// Niche, board and name on top of each other: for a width of 184 that is 232 + 20 + 56 = 308.
    /// The grid sizes its cells by this too, so it must agree with what Make lays out.
    /// </summary>
    public static float HeightOf(float width) => width / NicheShare + Board + NameHeight;

    public static SceneObject Make(float width, Action<TrophyShelf> pressed)
    {
        var (high, name) = (width / NicheShare, Theme.Caption2.Label(Theme.Mist));
        // The name stays on one line and shrinks to no less than 22, to fit the fixed height below
        // the board.
        name.Wraps = false;
        (name.SmallestSize, name.LargestSize) = (22, Theme.Caption2.Size);
        var picture = new Image
        {
            Color = SkiaSharp.SKColors.Transparent,
            KeepsProportions = true,
            TakesRays = false,
        };
        // Stands in for the picture until ShowPicture ends. At 0.6 of the width and raised by
        // another 0.2, it sits inside the niche.
        var waiting = Part(
            "Skeleton",
            width * 0.6f,
            Board + NameHeight + width * 0.2f,
            new RoundedImage
            {
                Color = Theme.Line,
                Radius = Theme.Radius.Button,
                TakesRays = false,
            }
        );
        waiting.Components.Add(new SkeletonLoading());
        var star = new Icon("star", Theme.BrassLight, 36, "Featured")
        {
            Object = { ActiveSelf = false },
            Transform =
            {
                AnchorMin = new(0.5f, 1),
                AnchorMax = new(0.5f, 1),
                AnchoredPosition = new(0, -52),
            },
        };
        var slot = new TrophyShelf
        {
            TrophyName = name,
            trophyAvatar = picture,
            niche = new() { TakesRays = true },
            skeletonLoading = waiting,
            featured = star,
            Pressed = pressed,
        };
        // Part makes squares, so the next line gives the niche its real height.
        var back = Part("Niche", width - 8, Board + NameHeight, slot.niche);
        back.Transform.Size = new(width - 8, high);
        var board = new SceneObject("Board")
        {
            Transform =
            {
                AnchorMin = new(0, 0),
                AnchorMax = new(1, 0),
                Pivot = new(0.5f, 0),
                SizeDelta = new(0, Board),
                AnchoredPosition = new(0, NameHeight),
            },
            Components =
            {
                new RoundedImage
                {
                    Gradient = new(new SkiaSharp.SKColor(0xFF8A5A3E), new SkiaSharp.SKColor(0xFF4A2A1A)),
                    TakesRays = false,
                },
            },
        };
        var label = new Words("Name", name)
        {
            Transform =
            {
                AnchorMin = new(0, 0),
                AnchorMax = new(1, 0),
                Pivot = new(0.5f, 0),
                SizeDelta = new(-8, NameHeight),
            },
        };
        // The niche takes the presses for the whole slot; picture, skeleton and board let them
        // through.
        var button = new Button { Target = slot.niche };
        var made = new SceneObject("Trophy")
        {
            Transform = { Size = new(width, HeightOf(width)) },
            Components =
            {
                slot,
                button,
                new LayoutElement { Width = width, Height = HeightOf(width) },
            },
            Children = { back, waiting, Part("Picture", width * PictureShare, Board + NameHeight, picture), star, board, label },
        };
        return made;
    }

    /// <summary>
    /// Leaves isAcquired as it is, so a new slot gets the grey name and the niche of a trophy not
    /// won.
    /// </summary>
    public void LoadAvatar(Trophy shown, int trophyAcquiredId) => LoadAvatar(shown.avatar, shown.name, trophyAcquiredId);

    /// <summary>
    /// The trophy and the flag are set first, because the private overload reads isAcquired to
    /// choose the name's colour and the niche.
    /// </summary>
    public void LoadAvatar(AcquiredTrophy won, int trophyAcquiredId)
    {
        (trophy, isAcquired) = (won, true);
        LoadAvatar(won.avatar, won.name, trophyAcquiredId);
        featured.SetActive(won.is_highlighted);
    }

    public void OpenTrophyProfile()
    {
        // Trophies not won have no profile. The slot hands over its own sprite, so the profile
        // needn't load the picture again.
        if (isAcquired && trophy is { } won)
            ClubTrophiesShelf.ins?.clubTrophyProfile.LoadProfile(trophyAvatar.Sprite, won, trophyId);
    }

    public static void OpenTrophiesShelf() => InClubScene.ins?.OpenClubTrophy();

    /// <summary>
    /// Hooked up once; the handler is the one given to Make.
    /// </summary>
    protected override void WhenCreated() => EventsManager.Throttle(Object.Get<Button>()!, () => Pressed(this), 500);

    void LoadAvatar(string? avatar, string? name, int id)
    {
        trophyId = id;
        RunTimeTextFixer.Fix(TrophyName, name ?? "");
        TrophyName.Color = isAcquired ? Theme.Ivory : Theme.Mist;
        niche.Sprite = Resources.Load<Sprite>(isAcquired ? "Clubs/Trophies/niche-won" : "Clubs/Trophies/niche");
        // Not awaited: name and niche are right at once, and the skeleton covers the wait for the
        // picture.
        ShowPicture(avatar).Forget();
    }

    /// <summary>One that cannot be had leaves the niche empty.</summary>
    async Task ShowPicture(string? avatar)
    {
        var sprite = await ImageLoader.LoadSpriteAsync(avatar, new() { DaysToCache = Days });
        // The wall may have been cleared during the wait, which destroys the slot.
        if (this == null)
            return;
        trophyAvatar.Sprite = sprite;
        // The flag is read after the wait. A won trophy is loaded twice, first from the catalogue
        // and then as won; if the first load ends last, it still comes out in colour.
        trophyAvatar.Color =
            sprite == null ? SkiaSharp.SKColors.Transparent
            : isAcquired ? SkiaSharp.SKColors.White
            : Shape;
        // Hidden even when no sprite came, so a failed load ends in an empty niche and not in
        // endless waiting.
        skeletonLoading.SetActive(false);
    }

    /// <summary>
    /// A square, centred in the slot, whose lower edge lies the given height over the slot's own.
    /// The picture gets 20 + 56 = 76 and so stands on top of the board.
    /// </summary>
    static SceneObject Part(string name, float size, float above, Image image) =>
        new(name)
        {
            Transform =
            {
                AnchorMin = new(0.5f, 0),
                AnchorMax = new(0.5f, 0),
                Pivot = new(0.5f, 0),
                Size = new(size),
                AnchoredPosition = new(0, above),
            },
            Components = { image },
        };
}
