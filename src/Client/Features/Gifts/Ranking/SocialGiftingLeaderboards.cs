using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;
using static Quorzel.Models.SocialGiftingModels;

[assembly: Template<Quorzel.SocialGifting.SocialGiftingLeaderboards>("SocialGifting/SocialGiftingLeaderboards")]

namespace Quorzel.SocialGifting;

public class SocialGiftingLeaderboardsParameters
{
    /// <summary>It is a part of another screen.</summary>
    public bool CompactView { get; set; }
    public Action<SceneObject>? ShowAction { get; set; }
    public Action? DismissAction { get; set; }
}

/// <summary>Who gives most and who gets most, this week and last. Each list is asked for anew when it is opened.</summary>
sealed class SocialGiftingLeaderboards : PopupRenderer<SocialGiftingLeaderboardsParameters>, ITemplate
{
    SocialGiftingTopUserCategory leaderboardCategory = SocialGiftingTopUserCategory.Sent;
    bool renderPreviousWeek;
    Action? dismissAction;

    /// <summary>What was known when the list was asked for.</summary>
    TopUsersLeaderboards? before;

    public required ItemList<RankedGifter, GifterDetailsItem> Rows { get; init; }
    public required ListView List { get; init; }
    public required Segments Categories { get; init; }
    public required Segments Weeks { get; init; }
    public required SceneObject myEntryItem { get; init; }
    public required IconButton prizesButton { get; init; }
    public required SceneObject header { get; init; }

    public static SceneObject Build()
    {
        var rows = new ItemList<RankedGifter, GifterDetailsItem>();
        var list = new ListView("List", rows) { Empty = new NothingHere("leaderboard", "social_gifting.leaderboards.nobody") };
        var categories = new Segments("Categories")
        {
            Terms = ["social_gifting.leaderboards.top_gifters", "social_gifting.leaderboards.top_receivers"],
        };
        var weeks = new Segments("Weeks") { Terms = ["Current Week", "Last Week"] };
        var prizes = new IconButton("Prizes", "info");
        var mine = GifterDetailsItem.Build();
        mine.Get<ButtonFace>()!.Surface = Theme.ChosenRow;
        mine.ActiveSelf = false;
        var sheet = new PopupSheet("GiftingLeaderboards", GiftsHelper.IsInLandscapeMode());
        var frame = sheet.Frame;
        frame.Title = "social_gifting.leaderboards.title";
        frame.Back.AddListener(() => PopupsScheduler.Dismiss("sg_leaderboards_popup"));
        frame.Header.Add(prizes);
        var head = frame.Content[0];
        foreach (SceneObject part in new SceneObject[] { categories, weeks, list, mine })
            frame.Content.Add(part);
        sheet.Components.Add(
            new SocialGiftingLeaderboards
            {
                Rows = rows,
                List = list,
                Categories = categories,
                Weeks = weeks,
                myEntryItem = mine,
                prizesButton = prizes,
                header = head,
            }
        );
        return sheet;
    }

    public override void OnPopupLoaded(SocialGiftingLeaderboardsParameters parameters)
    {
        dismissAction = parameters.DismissAction;
        header.SetActive(!parameters.CompactView);
        prizesButton.Component.OnClick(() =>
        {
            // The server's texts may name a page elsewhere.
            WebView.LoadUrl(
                new Uri(new Uri(QuorzelHandlers.GetDeepLink()), I18n.TFixer("social_gifting.leaderboards.prizes_url")).AbsoluteUri,
                ""
            );
            SocialGiftingAnalytics.LogLeaderboardsPrizesBtnPressed();
        });
        Categories.Component.OnValueChange(chosen =>
        {
            leaderboardCategory = chosen == 0 ? SocialGiftingTopUserCategory.Sent : SocialGiftingTopUserCategory.Received;
            Ask();
        });
        Weeks.Component.OnValueChange(chosen =>
        {
            renderPreviousWeek = chosen == 1;
            Ask();
        });
        Ask();
        parameters.ShowAction?.Invoke(Object);
    }

    public override void OnPopupDismissed() => dismissAction?.Invoke();

    protected override void WhenEnabled() => UniduxWrapper.Follow(this, _ => Known, _ => Render());

    TopUsersLeaderboards? Known =>
        UniduxWrapper.State.GetState<SocialGiftingState>() is var state && leaderboardCategory == SocialGiftingTopUserCategory.Sent
            ? state.sentLeaderboards
            : state.receivedLeaderboards;

    void Ask()
    {
        before = Known;
        myEntryItem.SetActive(false);
        Rows.Data.Reset([]);
        List.Component.IsLoading = true;
        GiftsActions.GetSocialGiftingLeaderboards(leaderboardCategory);
        SocialGiftingAnalytics.LogLeaderboardsWeeklyListBtnPressed(renderPreviousWeek, leaderboardCategory.ToString());
    }

    /// <summary>Only the answer to the last question, whatever else has changed.</summary>
    void Render()
    {
        if (Known is not { } found || found == before)
            return;
        var (entries, own) = renderPreviousWeek ? (found.previous_week, found.player_previous) : (found.current_week, found.player_current);
        Rows.Data.Reset([.. (entries ?? []).Select((entry, i) => new RankedGifter(i + 1, entry.user ?? new(), entry.score))]);
        List.Component.IsLoading = false;
        myEntryItem.SetActive(SignedIn.User is not null);
        if (SignedIn.User is { } me)
            myEntryItem.Get<GifterDetailsItem>()!.Show(new(own?.rank ?? 0, new MinUser(me), own?.score ?? 0));
    }
}
