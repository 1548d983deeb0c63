using Newtonsoft.Json.Linq;
using Quorzel.Interface;

namespace Quorzel;

/// <summary>Leads to the maker's pages in social networks, to more games, to frequent questions, and to the form for feedback.</summary>
sealed class FollowOnSocialMedia : Component
{
    public static SceneObject Build()
    {
        var section = new Row("SocialMedia", Theme.Space.BetweenTargets, Alignment.MiddleCenter)
        {
            Components = { new FollowOnSocialMedia() },
        };
        foreach (
            var (network, icon) in ((string, string)[])
                [("youtube", "play"), ("facebook", "friends"), ("twitter", "news"), ("instagram", "camera")]
        )
        {
            if (Publisher.Current.Accounts.TryGetValue(network, out var address))
                section.Children.Add(new IconButton(network, icon) { Clicked = { () => SystemBrowser.Open(address) } });
        }
        if (Publisher.Current.AllGames is { Length: > 0 } page)
            section.Children.Add(new IconButton("MoreGames", "games") { Clicked = { () => SystemBrowser.Open(page) } });
        section.Children.Add(new IconButton("Questions", "help") { Clicked = { GoToFrequentQuestions } });
        section.Children.Add(new IconButton("Feedback", "feedback") { Clicked = { DisplayFeedbackPopup } });
        return section;
    }

    static void GoToFrequentQuestions() =>
        QuorzelHandlers.HTTPRequestHandler("api/v3/users/sso_support_link", "get", new JObject(), (_, response) =>
        {
            if (response is { IsSuccess: true } && Json.TryParse(response.Text, out var tree) && tree is JObject answer)
                WebView.LoadUrl(answer["url"].ToText(), I18n.T("support"));
            else
                Shared.UI.Popups.CommonPopupsHelper.ShowSomethingWentWrongPopup();
        });

    static void DisplayFeedbackPopup() => FeedbackHelper.ShowFeedBackPopUp(FeedbackHelper.Categories.SocialMediaFeedback);
}
