/*
 * Brings up the experience popups on made-up figures, one action for each key. Samples that need
 * figures call Answer first, which caches a booster item and puts prepared replies in front of the
 * scripted web's handler, and only then open the popup, so that its requests meet those replies.
 * The onboarding and info samples open directly.
 */
using Quorzel.Look;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups;

[assembly: Samples<ExperienceSamples>]

namespace Quorzel.Look;

sealed class ExperienceSamples : ISamples
{
    public static Dictionary<string, Action> All =>
        new()
        {
            ["xps"] = () => Show(boosters: 2),
            ["xps_without_boosters"] = () => Show(boosters: 0),
            ["xps_onboarding"] = XpsPopupsHelper.ShowOnBoarding,
            ["xps_info"] = XpsPopupsHelper.ShowXpsInfoPopup,
            ["xps_older"] = () =>
            {
                Answer(2);
                XpsPopupsHelper.Show();
            },
        };

    static void Show(int boosters)
    {
        Answer(boosters);
        XpsPopupsHelper.ShowNewPopup();
    }

    /// <summary>
    /// Each call wraps the handler it finds, so samples run one after another stack up and the
    /// newest is asked first.
    /// </summary>
    static void Answer(int boosters)
    {
        var item = new Item
        {
            id = 5101,
            applies_on = "xps",
            avatar = "https://pictures.example/booster.png",
            custom_value = "1.5",
            data = new()
            {
                trans = new() { en = "Booster ×1.5", ar = "معزّز ×1.5" },
            },
        };
        // The id has to match item_id and mini_item.id in the tile below, which refer to this
        // cached item.
        StorageHelper.UpdateCachedItemValue(item, "{}", useIdAsKey: true);
        var tile =
            """{"item_id": 5101, "mini_item": {"id": 5101}, "duration_days": 3, "ids": [1, 2], "transferable": true, "remaining_seconds": 90000}""";
        var web = (ScriptedWeb)GameHost.Current.Platform.Web;
        // Held in a local because a fallback that read web.Answer when called would find the new
        // handler and recurse without end.
        var pictures = web.Answer;
        web.Answer = request =>
            request.Address.AbsolutePath switch
            {
                var path when path.EndsWith("/info", StringComparison.Ordinal) => Text(
                    $$"""{"user_last_week_xps_limit": 25000, "user_xps": 12340, "time_left": 300000, "user_boosters": [{{string.Join(",", Enumerable.Repeat(tile, boosters))}}]}"""
                ),
                var path when path.EndsWith("user_xps_limit_logs", StringComparison.Ordinal) => Text(
                    """{"user_xps_limit_logs": [{"amount": 5000, "name_term": "xps.log.booster", "created_at": 1766570000}, {"amount": 20000, "name_term": "xps.log.week", "created_at": 1766400000}], "pagination": {}}"""
                ),
                _ => pictures(request),
            };
    }

    static WebAnswer Text(string json) => new(200, System.Text.Encoding.UTF8.GetBytes(json), []);
}
