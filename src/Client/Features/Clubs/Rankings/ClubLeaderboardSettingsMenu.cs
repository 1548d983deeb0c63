/*
 * Fills an ActionMenu when the component is created, then keeps its first option in step with the
 * clubs state: changing the game shows only while the signed-in player is the creator of the open
 * club. Nothing here hides the other two.
 */
using Quorzel.Interface;

namespace Quorzel;

/// <summary>What one can do about a ranking: choose its game, say something about it, and read how it works.</summary>
sealed class ClubLeaderboardSettingsMenu : Component
{
    public required ActionMenu menu { get; init; }

    public static SceneObject Build()
    {
        var menu = new ActionMenu("LeaderboardSettings");
        menu.Components.Add(new ClubLeaderboardSettingsMenu { menu = menu });
        return menu;
    }

    protected override void WhenCreated()
    {
        // Without a club scene ins is null and the press does nothing.
        var changeGameBtn = Add("inclub.next_week_game", "calendar", () => InClubScene.ins?.OpenSubSceneByName("games_picker"));
        Add("generic.popups.feedback", "feedback", () =>
            FeedbackHelper.ShowFeedBackPopUp(FeedbackHelper.Categories.ClubLeaderboardFeedback)
        );
        Add("inclub.ranking.how", "help", LearnMore);
        UniduxWrapper.Subscribe(this, [ClubsReducer.name], state =>
            changeGameBtn.SetActive(SignedIn.User is { } player && ClubsHelper.IsCreator(state.GetState<ClubsState>().currentGroup, player))
        );

        // Returns the option's row so that the caller can hide it, which only the game option
        // needs.
        SceneObject Add(string term, string icon, Action press) => menu.Component.AddOption(I18n.T(term), Icon.Load(icon), press).Row;
    }

    public static void LearnMore() => WebView.LoadUrl(QuorzelHandlers.GetDeepLink() + "games-leaderboard", I18n.T("whats_new"));
}
