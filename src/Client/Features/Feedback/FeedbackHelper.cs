using System.Runtime.InteropServices;
using Newtonsoft.Json.Linq;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

/// <summary>The way to the one form in which players write to us.</summary>
public static class FeedbackHelper
{
    const string Template = "Prefabs/Popups/FeedbackPopUp";

    /// <summary>Where a feedback was written. The server knows them by these names.</summary>
    public enum Categories
    {
        SettingsFeedback,
        ClubLeaderboardFeedback,
        SocialMediaFeedback,
        ClubVoiceFeedback,
        ChallengeFeedback,
        PowerEventFeedback,
        TreasureHuntFeedback,
        RadioFeedback,
        KobraflipFeedback,
        LeaderboardFeedback,
        LeagueFeedback,
        MyItemsFeedback,
        RatingPopupFeedback,
        RegularGameFeedback,
        ThankYouRatingFeedback,
        CollectablesFeedback,
    }

    /// <param name="subCategory">What it is about there, such as a club or a game.</param>
    /// <param name="onShowCallback">Is given the form once it shows.</param>
    public static void ShowFeedBackPopUp(Categories category, string subCategory = "", Action<SceneObject>? onShowCallback = null) =>
        ShowFeedBackPopUp(category.ToString(), subCategory, onShowCallback);

    public static void ShowFeedBackPopUp(string category, string subCategory = "", Action<SceneObject>? onShowCallback = null) =>
        PopupsScheduler.Enqueue(
            new BasePopup<FeedbackPopupParameters>("feedback_popup")
            {
                TemplatePath = Template,
                CloseBackground = false,
                Parameters =
                {
                    Category = category,
                    SubCategory = subCategory,
                    OnShowCallback = onShowCallback,
                },
            }
        );

    /// <summary>What we are told of the device along with an opinion.</summary>
    internal static JObject WithDevice(JObject opinion)
    {
        opinion["system"] = RuntimeInformation.OSDescription;
        opinion["device"] = RuntimeInformation.OSArchitecture.ToString();
        return opinion;
    }
}

public sealed class FeedbackPopupParameters
{
    public string Category { get; set; } = "";
    public string SubCategory { get; set; } = "";
    public Action<SceneObject>? OnShowCallback { get; set; }
}
