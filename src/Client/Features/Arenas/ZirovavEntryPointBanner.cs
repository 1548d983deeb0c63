using Quorzel.Home;
using Quorzel.Interface;
using Quorzel.Models;
using SkiaSharp;

namespace Quorzel;

/// <summary>Leads to the arenas from another screen, where the server wants it to: `ZirovavEntryPointBanner.Build("home")`. Without it, its place takes no room.</summary>
sealed class ZirovavEntryPointBanner : Component
{
    const float Height = 196;
    const double Growing = 0.5,
        BeforeGrowing = 0.5,
        BeforeFading = 0.75;

    /// <summary>One has come in with a movement already.</summary>
    static readonly PerRun<bool> animated = new(() => false);

    ZirovavEntryPoint? shown;

    public required string entryName { get; init; }

    /// <summary>Seen only while home shows the game that arenas are played in.</summary>
    public required bool validateSelectedGame { get; init; }
    public required SceneObject Banner { get; init; }

    /// <summary>Out of the layout while there is no banner, so that nothing keeps a distance from it.</summary>
    public required LayoutElement Place { get; init; }
    public required LayoutElement layoutElement { get; init; }
    public required TransparencyGroup canvasGroup { get; init; }
    public required RoundedImage bannerImage { get; init; }
    public required SceneObject skeletonObject { get; init; }
    public required QuorzelGenericButton button { get; init; }

    /// <param name="entryName">By which the settings know the place.</param>
    public static SceneObject Build(string entryName, bool validateSelectedGame = false)
    {
        var (picture, wait, button, face) = (
            new RoundedImage
            {
                Color = SKColors.White.WithAlpha(0),
                Radius = Theme.Radius.Panel,
                OutlineColor = Theme.Brass,
                OutlineWidth = 3,
                TakesRays = false,
            },
            new Filling(
                "Skeleton",
                new RoundedImage
                {
                    Color = Theme.Reef,
                    Radius = Theme.Radius.Panel,
                    TakesRays = false,
                },
                new SkeletonLoading()
            ),
            new Button { Tints = ButtonFace.Tints },
            Theme.Panel.Image(Theme.Radius.Panel)
        );
        button.Target = picture;
        var (room, fade, press) = (
            new LayoutElement { Height = 0 },
            new TransparencyGroup { Alpha = 0 },
            new QuorzelGenericButton { btn = button }
        );
        var banner = new SceneObject("ArenaBanner")
        {
            ActiveSelf = false,
            Components = { face, button, press, room, fade },
            Children = { wait, new Filling("Picture", picture, new Upright()) },
        };
        var place = new LayoutElement { IgnoresLayout = true };
        return new Column("ArenaEntry")
        {
            ExpandsWidth = true,
            Components =
            {
                place,
                new ZirovavEntryPointBanner
                {
                    entryName = entryName,
                    validateSelectedGame = validateSelectedGame,
                    Banner = banner,
                    Place = place,
                    layoutElement = room,
                    canvasGroup = fade,
                    bannerImage = picture,
                    skeletonObject = wait,
                    button = press,
                },
            },
            Children = { banner },
        };
    }

    protected override void WhenEnabled()
    {
        if (validateSelectedGame)
        {
            HomeHub.Register(Decide, callAfterRegister: true);
            UntilDisabled(() => HomeHub.UnRegister(Decide));
        }
        else
        {
            Decide("");
        }
    }

    void Decide(string game)
    {
        var entry =
            !validateSelectedGame || game == ZirovavArena.GameModuleName
                ? SignedIn.Settings?.zirovav_entry_points?.GetValueOrDefault(entryName)
                : null;
        if (entry == shown)
            return;
        shown = entry;
        Tweens.Kill(layoutElement);
        Tweens.Kill(canvasGroup);
        Place.IgnoresLayout = entry is null;
        Banner.SetActive(entry is not null);
        (layoutElement.PreferredHeight, canvasGroup.Alpha, bannerImage.Color) = (0, 0, SKColors.White.WithAlpha(0));
        skeletonObject.SetActive(true);
        button.RemoveAllOnClickListeners();
        if (entry is null)
            return;
        Enter(isMoving: !entry.disable_anim && !(entry.animate_once && animated.Value));
        ImageLoader.LoadSprite(entry.image_url, sprite =>
        {
            if (this != null && shown == entry && sprite != null)
                Show(sprite, entry.deep_link ?? "");
        });
    }

    void Enter(bool isMoving)
    {
        if (!isMoving)
        {
            (layoutElement.PreferredHeight, canvasGroup.Alpha) = (Height, 1);
            return;
        }
        animated.Value = true;
        Tweens
            .To(layoutElement, room => room.PreferredHeight, (room, height) => room.PreferredHeight = height, Height, Growing)
            .Ease(Ease.OutCubic)
            .After(BeforeGrowing);
        canvasGroup.FadeTo(1, Growing).Ease(Ease.OutCubic).After(BeforeFading);
    }

    void Show(Sprite sprite, string link)
    {
        skeletonObject.SetActive(false);
        (bannerImage.Sprite, bannerImage.Color) = (sprite, SKColors.White);
        button.OnClick(() => DeepLinking.GoTo(link));
    }
}
