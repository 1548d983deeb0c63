using System.Globalization;
using Newtonsoft.Json.Linq;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Ads;

sealed class HouseAdvertParameters
{
    public HouseAdvert? Advert { get; set; }
    public AdFormat Format { get; set; }
    public string? CustomData { get; set; }
}

/// <summary>
/// An advert on display. Whoever watches one that pays to its end has the view counted by the server, and gets the
/// reward then; whoever closes it before gets none.
/// </summary>
sealed partial class HouseAdvertPanel : PopupRenderer<HouseAdvertParameters>
{
    public const string ID = "house_advert",
        Path = "Ads/HouseAdvert";

    /// <summary>Seconds: until one that pays nothing may be closed, and how long the server may take to count.</summary>
    const double LongestCaptivity = 5,
        LongestCount = 5;

    HouseAdvert advert = new();
    AdFormat format;
    string? customData;
    double began,
        counting = double.MaxValue;
    bool isWatched,
        isSettled,
        isOver,
        isFollowed;

    AdEvents Events => AdEvents.Of(format);

    bool IsPaid => format == AdFormat.Rewarded;

    double Seen => Time.Game - began;

    public override void OnPopupLoaded(HouseAdvertParameters parameters)
    {
        (advert, format, customData) = (parameters.Advert!, parameters.Format, parameters.CustomData);
        began = Time.Game;
        ImageLoader.LoadSpriteToTarget(advert.picture, Picture);
        Layouts.Rebuild(Transform);
        RunTimeTextFixer.Fix(Title, advert.title ?? "");
        RunTimeTextFixer.Fix(Text, advert.text ?? "");
        ShowMe.Object.SetActive(!string.IsNullOrEmpty(advert.url));
        ShowMe.OnClick(Follow);
        Promise.SetActive(IsPaid);
        Tell(Events.Displayed);
        if (!IsPaid)
            QuorzelAPI.Ask("post", "stand_in/ad_views", new() { ["unit"] = advert.Info.AdUnitIdentifier }, isSilent: true);
        Tell(Events.RevenuePaid);
    }

    public override bool CanDismissPopup(bool fromBackButton) =>
        isWatched ? isSettled || Time.Game > counting + LongestCount : IsPaid || Seen >= LongestCaptivity;

    public override void OnPopupDismissed() => End();

    protected override void WhenDestroyed() => End();

    protected override void Step()
    {
        var left = Math.Max(0, advert.seconds - Seen);
        Ring.FillAmount = advert.seconds > 0 ? (float)(left / advert.seconds) : 0;
        var number = ((int)Math.Ceiling(left)).ToString(CultureInfo.InvariantCulture);
        if (Number.Text != number)
            Number.Text = number;
        if (left <= 0 && !isWatched)
            Finish();
        CloseButton.SetActive(CanDismissPopup(fromBackButton: false));
    }

    void Finish()
    {
        isWatched = true;
        if (!IsPaid)
        {
            Settle();
            return;
        }
        counting = Time.Game;
        var view = new JObject { ["unit"] = advert.Info.AdUnitIdentifier, ["view"] = Guid.NewGuid().ToString() };
        if (Json.TryParse(customData, out var purpose))
            view.Merge(purpose);
        QuorzelAPI.Ask(
            "post",
            "stand_in/ad_views",
            view,
            _ => Reward(),
            onFailure: () => Settle("house_advert.not_counted"),
            isSilent: true
        );
    }

    void Reward()
    {
        // Nobody waits for it any more.
        if (isOver)
            return;
        Guard.Run(() => Events.ReceivedReward.Raise(advert.Info, new("view", 1)));
        Settle("house_advert.counted");
    }

    void Settle(string? term = null)
    {
        isSettled = true;
        if (isOver)
            return;
        Ring.Object.Transform.Parent!.Object.SetActive(false);
        if (term is not null)
        {
            PromiseTitle.Text = I18n.T(term);
            PromiseText.Object.SetActive(false);
        }
        if (isFollowed)
            PopupsScheduler.Dismiss(ID);
    }

    /// <summary>Where it leads to waits for its end, which would otherwise not count.</summary>
    void Follow()
    {
        isFollowed = true;
        Tell(Events.Clicked);
        if (isSettled)
        {
            PopupsScheduler.Dismiss(ID);
            return;
        }
        ShowMe.SetText(I18n.T("house_advert.afterwards"));
        ShowMe.interactable = false;
    }

    void End()
    {
        if (isOver)
            return;
        isOver = true;
        Tell(Events.Hidden);
        if (isFollowed)
            Routines.Start(Lead(advert.url));
    }

    /// <summary>Whoever watched it to leave a table is on his way out by now.</summary>
    static IEnumerator<Wait> Lead(string? url)
    {
        while (OurSceneManager.loadingScene)
            yield return Wait.NextFrame;
        DeepLinking.GoTo(url);
    }

    void Tell(Signal<AdInfo> happened) => Guard.Run(happened.Raise, advert.Info);
}
