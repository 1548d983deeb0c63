using Quorzel.Interface;

namespace Quorzel.Ads.ProgressiveAds;

/// <summary>A button that shows an advert, with room for how many were watched. Between two adverts it rests, and tells how long.</summary>
sealed class AdvertButton : GenericButton
{
    const float LoadingSize = 48;

    public AdvertButton(string name)
        : base(name)
    {
        var time = Theme.ButtonM.Label(Surface.Label);
        (Count.Wraps, time.Wraps) = (false, false);
        var (main, pause, loading) = (
            new Words("Count", Count),
            new Words("Pause", time) { Object = { ActiveSelf = false } },
            new LoadingStar()
        );
        loading.Object.ActiveSelf = false;
        (loading.Object.Get<LayoutElement>()!.PreferredWidth, loading.Object.Get<LayoutElement>()!.PreferredHeight) = (
            LoadingSize,
            LoadingSize
        );
        Cooldown = new()
        {
            timerObject = pause,
            mainTextObject = main,
            loadingCircleObject = loading,
            timerText = time,
            button = Button,
        };
        Icon = "eye";
        Components.Add(Cooldown);
        foreach (var part in (KitObject[])[main, pause, loading])
            Children.Add(part);
    }

    public Label Count { get; } = Theme.ButtonM.Label(Theme.Ivory);

    public ProgressiveAdsCooldownTimerButton Cooldown { get; }

    public void ShowViews(int current, int needed) => Show($"{current}/{needed}", hasViewsLeft: true);

    /// <summary>All were watched: the next press takes what they bring.</summary>
    public void ShowClaim() => ShowWord("ads.claim");

    /// <summary>In place of the number of adverts.</summary>
    public void ShowWord(string term) => Show(I18n.T(term), hasViewsLeft: false);

    /// <summary>Asks how long the pause lasts, as after each view.</summary>
    public void Rest(CooldownTimerPlacement placement, bool hasViewsLeft)
    {
        Cooldown.InitCooldownButton(() => ProgressiveAdsCooldownHelper.SecondsLeft(placement));
        Cooldown.Refresh(hasViewsLeft, () => ProgressiveAdsCooldownHelper.IsPausing(placement));
    }

    void Show(string text, bool hasViewsLeft)
    {
        Count.Text = text;
        Count.Color = Cooldown.timerText.Color = Surface.Label;
        Picture.Object.SetActive(hasViewsLeft);
    }
}
