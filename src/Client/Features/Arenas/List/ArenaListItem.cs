using System.Globalization;
using Quorzel.Interface;
using Quorzel.Models;
using SkiaSharp;

namespace Quorzel;

/// <summary>The card of an arena, on each page of their screen.</summary>
sealed partial class ArenaListItem : Component
{
    const double BetweenPresses = 0.5,
        Changing = 0.35,
        Fading = 0.15,
        Coming = 0.3,
        BetweenCards = 0.1;
    const float From = 50;

    /// <summary>When any of the cards was pressed last.</summary>
    static readonly PerRun<double> timeClicked = new(() => double.NegativeInfinity);

    Action<ArenaListItem>? onArenaClicked;
    double timeSinceLastUpdate;
    bool isCompact;

    public Arena arenaDetails { get; private set; } = new();

    /// <summary>Held by a layout, too.</summary>
    public float Height
    {
        get => Transform.Size.Y;
        private set
        {
            room.Height = value;
            Transform.Size = Transform.Size with { Y = value };
        }
    }

    /// <param name="listIndex">Those further down come later.</param>
    public void Setup(Arena arena, int listIndex, Action<ArenaListItem>? onClick, bool showInstantly, bool compactView)
    {
        Show(arena);
        SetShape(compactView);
        Show(listIndex, showInstantly);
        if (onClick is not null)
            SetOnClickAction(onClick);
    }

    /// <summary>Another arena, or what has become of the same, without changing the card's shape.</summary>
    public void Show(Arena arena)
    {
        var isAnother = arena.banner_image != arenaDetails.banner_image;
        arenaDetails = arena;
        skeleton.SetActive(false);
        content.SetActive(true);
        title.Text = I18n.TFixer(arena.name ?? "");
        title.ShadowColor = Colors.TryParse(arena.display_data?.title_outline_color, out var halo) ? halo : SKColors.Black;
        if (arena.display_data is { primary_background: { } primary, secondary_background: { } secondary })
        {
            Paint(primaryBackground, primary);
            Paint(secondaryBackground, secondary);
        }
        if (isAnother)
            LoadBanner(arena.banner_image);
        playersText.Text = arena.num_players.Grouped();
        roundsText.Text = ArenaJoinConfirmationPopup.Count("zirovav.round_count", arena.num_rounds);
        entryFeeText.Text = arena.entry_fee.Grouped();
        ToggleJoinedStatus(arena.joined, arena.state);
        RenderGrandPrize(arena);
    }

    /// <summary>Holds the place of an arena that is on its way.</summary>
    public void SetupAsDummy(bool compactView)
    {
        SetShape(compactView);
        content.SetActive(false);
        skeleton.SetActive(true);
        fade.Alpha = 0;
        fade.FadeTo(1, Coming).After(Coming);
    }

    public void FadeOut(double seconds) => fade.FadeTo(0, seconds);

    public void SetAlpha(float value) => fade.Alpha = value;

    public void SetButtonInteractable(bool value) => button.Interactable = value;

    public void SetOnClickAction(Action<ArenaListItem> onClick)
    {
        onArenaClicked = onClick;
        SetButtonInteractable(true);
    }

    /// <summary>The compact card leaves out the grand prize.</summary>
    public void ToggleCompactView(bool value, double delay)
    {
        if (value == isCompact)
            return;
        Tweens.Kill(this);
        RoundPicture(value);
        grandPrize.FadeTo(value ? 0 : 1, Fading).After(value ? delay : delay + Fading);
        Tweens
            .To(this, item => item.Height, (item, height) => item.Height = height, value ? CompactHeight : FullHeight, Changing)
            .Ease(Ease.OutCubic)
            .After(delay);
    }

    /// <param name="state">Of the arena. Until all seats are taken, the card counts down.</param>
    public void ToggleJoinedStatus(bool arenaGameJoined, string? state)
    {
        arenaDetails.joined = arenaGameJoined;
        joinedIndicator.SetActive(arenaGameJoined && state != "finished");
        timerContainer.SetActive(arenaGameJoined && state == "new" && arenaDetails.fails_in_seconds is not null);
        ShowTimeLeft();
    }

    protected override void Step()
    {
        if (arenaDetails.fails_in_seconds is not null && Time.Unscaled >= timeSinceLastUpdate + 1)
            ShowTimeLeft();
    }

    /// <summary>By the wall clock, which goes on while the computer sleeps.</summary>
    void ShowTimeLeft()
    {
        if (arenaDetails.fails_in_seconds is not { } seconds)
            return;
        timeSinceLastUpdate = Time.Unscaled;
        var left = TimeSpan.FromSeconds(Math.Max(0, seconds - (Time.UtcNow - arenaDetails.timeResponseReceived).TotalSeconds));
        timerText.Text =
            left.TotalDays > 1 ? $"{left.Days} days"
            : left.TotalHours > 1 ? $"{left.Hours} hours"
            : left.ToString(@"mm\:ss", CultureInfo.InvariantCulture);
    }

    void SetShape(bool compactView)
    {
        Tweens.Kill(this);
        RoundPicture(compactView);
        Height = compactView ? CompactHeight : FullHeight;
        grandPrize.Alpha = compactView ? 0 : 1;
    }

    /// <summary>It fills the compact card, and of the other one the upper part.</summary>
    void RoundPicture(bool compactView)
    {
        isCompact = compactView;
        const float radius = Theme.Radius.Panel;
        overlay.Radius = Veil.Radius = compactView ? radius : new Corners(radius, radius, 0, 0);
    }

    void Show(int listIndex, bool instant)
    {
        fade.Alpha = instant ? 1 : 0;
        card.Transform.AnchoredPosition = new(0, instant ? 0 : From);
        if (instant)
            return;
        card.Transform.AnchoredMoveYTo(0, Coming).After(BetweenCards * listIndex);
        fade.FadeTo(1, Coming).After(BetweenCards * listIndex);
    }

    void OnClick()
    {
        if (Time.Game <= timeClicked.Value + BetweenPresses)
            return;
        timeClicked.Value = Time.Game;
        onArenaClicked?.Invoke(this);
    }

    void LoadBanner(string? url)
    {
        overlay.Color = SKColors.White.WithAlpha(0);
        if (string.IsNullOrEmpty(url))
            return;
        ImageLoader.LoadSprite(url, sprite =>
        {
            if (this == null || sprite == null || arenaDetails.banner_image != url)
                return;
            overlay.Sprite = sprite;
            overlay.Color = SKColors.White;
        });
    }

    /// <summary>Of the first range of the first category. What is counted comes first.</summary>
    void RenderGrandPrize(Arena arena)
    {
        var bundle = arena.arena_reward_bundles_categories?.FirstOrDefault()?.reward_bundle_ranges?.FirstOrDefault()?.reward_bundle;
        var count = Math.Min(bundle?.CountNumberOfRewardsInBundle() ?? 0, grandPrizes.Length);
        for (var i = 0; i < grandPrizes.Length; i++)
            grandPrizes[i].Object.SetActive(i < count);
        if (bundle is null)
            return;
        RewardBundleHelper.RenderInfo(bundle, info =>
        {
            if (this == null || info is null || arenaDetails != arena)
                return;
            var slot = 0;
            foreach (var vital in info.rewardVitals.Take(count))
                grandPrizes[slot++].RenderItem(vital);
            foreach (var item in info.rewardItems.Take(count - slot))
                grandPrizes[slot++].RenderItem(item);
            // What cannot be had holds no place.
            for (; slot < count; slot++)
                grandPrizes[slot].Object.SetActive(false);
        });
    }

    static void Paint(RoundedImage image, LinearGradient colours)
    {
        var keys = colours.color_keys ?? [];
        if (keys.Count == 0)
            return;
        image.Color = SKColors.White;
        image.Gradient = new(
            [
                .. keys.Select(
                    (key, i) =>
                        Colors
                            .Parse(key)
                            .WithAlpha((byte)(255 * Math.Clamp(OpacityAt(colours, Place(colours.color_timings, i, keys.Count)), 0, 1)))
                ),
            ],
            colours.rotation,
            [.. keys.Select((_, i) => Place(colours.color_timings, i, keys.Count))]
        );
    }

    static float Place(List<float>? timings, int index, int count) =>
        timings?.Count > index ? timings[index]
        : count > 1 ? index / (count - 1f)
        : 0;

    /// <summary>Opacities have places of their own, between which they change evenly.</summary>
    static float OpacityAt(LinearGradient colours, float place)
    {
        var keys = colours.alpha_keys ?? [];
        if (keys.Count == 0)
            return 1;
        var next = Enumerable
            .Range(0, keys.Count)
            .FirstOrDefault(i => Place(colours.alpha_timings, i, keys.Count) >= place, keys.Count - 1);
        if (next == 0)
            return keys[0];
        var (from, to) = (Place(colours.alpha_timings, next - 1, keys.Count), Place(colours.alpha_timings, next, keys.Count));
        return to > from ? float.Lerp(keys[next - 1], keys[next], Math.Clamp((place - from) / (to - from), 0, 1)) : keys[next];
    }
}
