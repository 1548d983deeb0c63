using Quorzel.Look;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Samples<ClubSamples>]

namespace Quorzel.Look;

/// <summary>The popups of clubs.</summary>
sealed class ClubSamples : ISamples
{
    public static Dictionary<string, Action> All => new()
    {
        ["club_founding"] = () => Show("Clubs/CreateClub"),
        ["club_filter"] = () => Show("Clubs/Filter"),
        ["club_signs"] = () => Show("Clubs/IconGuide"),
        ["club_level"] = () => Show("Clubs/LevelInfo"),
        ["club_welcome"] = () =>
        {
            Open();
            PopupsScheduler.Show<ClubJoinPopup>(new BasePopup("club") { TemplatePath = "Clubs/ClubJoinPopup" })!.SetClub(UniduxWrapper.State.GetState<ClubsState>().currentGroup!);
        },
    };

    static void Show(string template)
    {
        Open();
        PopupsScheduler.Show(new BasePopup("club") { TemplatePath = template });
    }

    static void Open()
    {
        UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.UpdateConsts(new()
        {
            app_consts = new() { group_level_threshold = [5, 15, 25, 50, 80], group_engagement_threshold = 500, group_creation_cost = 5000, allow_editing_club_type = true },
        }));
        var isArabic = I18n.IsCurrentLangRTL();
        UniduxWrapper.Dispatch(ClubsReducer.ActionCreator.UpdateCurrentClub(new()
        {
            id = 1, name = isArabic ? "صقور عمّان" : "Amman Falcons", group_type = "open", level = 3, engagement_count = 18, days_to_update_level = 3, approved = true,
        }));
    }
}
