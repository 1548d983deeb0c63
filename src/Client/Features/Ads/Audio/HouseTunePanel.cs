using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.Ads.HouseTunePanel>(Quorzel.Ads.HouseTunePanel.Path)]

namespace Quorzel.Ads;

/// <summary>Plays an advert above whatever the player does, says what is heard, and ends it when he likes.</summary>
sealed class HouseTunePanel : Component, ITemplate
{
    public const string Path = "Ads/HouseTune";

    const float FromTop = 40,
        TextWidth = 420;

    /// <summary>A game that has just ended shows its result by then, and a window's new size has its effect.</summary>
    const double Settling = 3;

    Action<AudioAdStatus>? ended;
    double end = double.MaxValue,
        settled;
    Rect screen;

    public required Label Title { get; init; }
    public required SoundSource Source { get; init; }
    public required TransparencyGroup Face { get; init; }
    public required QuorzelGenericButton Skip { get; init; }

    /// <param name="ended">Told once, how.</param>
    public static HouseTunePanel Show(HouseTune tune, SoundClip clip, Action<AudioAdStatus> ended)
    {
        var panel = Resources.Load<Template>(Path)!.Create(PopupsScheduler.LBCanvas.Object).Get<HouseTunePanel>()!;
        panel.Begin(tune, clip, ended);
        return panel;
    }

    public static SceneObject Build()
    {
        var (title, source, face, skip) = (
            Theme.Title3.Label(Theme.BrassLight),
            new SoundSource(),
            new TransparencyGroup(),
            new GenericButton("Skip")
            {
                Surface = Theme.Buttons.SolidGrey,
                Type = Theme.ButtonM,
                Term = "house_advert.skip",
                Height = Theme.Space.TouchTarget,
            }
        );
        (title.Wraps, title.LargestSize, title.SmallestSize) = (false, Theme.Title3.Size, Theme.Caption1.Size);
        return new Row("HouseTune", Theme.Space.Inside)
        {
            Transform =
            {
                AnchorMin = new(0.5f, 1),
                AnchorMax = new(0.5f, 1),
                Pivot = new(0.5f, 1),
                AnchoredPosition = new(0, -FromTop),
            },
            Padding = new(Theme.Space.InsideWide, Theme.Space.BetweenTargets),
            Components =
            {
                Theme.Popup.Image(Theme.Radius.Panel),
                new ContentFitter { Width = Fit.Preferred, Height = Fit.Preferred },
                source,
                face,
                new HouseTunePanel
                {
                    Title = title,
                    Source = source,
                    Face = face,
                    Skip = skip.Component,
                },
            },
            Children =
            {
                new Icon("volume", Theme.Brass, Theme.IconSize.Large),
                new Column("Texts")
                {
                    ExpandsWidth = true,
                    Components = { new LayoutElement { PreferredWidth = TextWidth } },
                    Children =
                    {
                        new Words("Title", title, atStart: true),
                        new Words("Mark", Theme.Caption1, Theme.Mist, atStart: true, wraps: true) { Term = "house_advert.mark" },
                    },
                },
                skip,
            },
        };
    }

    protected override void WhenCreated() => Skip.OnClick(() => End(AudioAdStatus.Skipped));

    /// <summary>The player has left, or signed out.</summary>
    protected override void WhenDestroyed() => End(AudioAdStatus.Stopped);

    protected override void Step()
    {
        // What the player has gained is told first, in the same place.
        var isFree =
            !PopupButler.IsServing && Object.Parent?.Children.Any(static beside => beside.Get<TopNotchToastPanel>() != null) != true;
        if (screen != Camera.Visible)
        {
            (screen, settled) = (Camera.Visible, Time.Game + Settling);
            Transform.AnchoredPosition = new(0, -FromTop);
            KeepClear();
        }
        else if (Time.Game >= settled || (isFree && !Face.BlocksRays))
        {
            settled = Time.Game >= settled ? double.MaxValue : settled;
            KeepClear();
        }
        (Face.BlocksRays, Face.Alpha) = (isFree, isFree ? 1 : 0);
        if (isFree && end == double.MaxValue)
        {
            end = Time.Game + Source.Clip!.Length;
            Source.Play();
        }
        if (Time.Game >= end)
            End(AudioAdStatus.Finished);
    }

    void KeepClear()
    {
        if (Scenes.FindFirst<PlayerUI>() != null)
            ClearPlace.Find(Transform, offTable: true);
    }

    void Begin(HouseTune tune, SoundClip clip, Action<AudioAdStatus> ended)
    {
        this.ended = ended;
        RunTimeTextFixer.Fix(Title, tune.title ?? "");
        (Source.Clip, Source.Volume) = (clip, SoundManager.GetVolume());
    }

    void End(AudioAdStatus status)
    {
        if (ended is not { } tell)
            return;
        ended = null;
        Object.Destroy();
        tell(status);
    }
}
