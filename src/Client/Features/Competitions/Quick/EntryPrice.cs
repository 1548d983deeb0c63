using System.Globalization;
using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel;

/// <summary>What a quick competition costs, on the button that enters it: tokens, adverts, or one of the day's free ones.</summary>
static class EntryPrice
{
    public static void Show(GenericButton button, Competition competition)
    {
        var (icon, text) = competition switch
        {
            { ads_competition: true, progressive_ads_details: { } adverts } => (
                "eye",
                Fill("competitions.quick.adverts", adverts.current_views, adverts.max_views)
            ),
            { daily_limit: { } limit } => ("play", Fill("competitions.quick.free", competition.current_streak_count ?? 0, limit)),
            { entry_fee: > 0 } => ("coin", I18n.T("competitions.quick.fee", "AMOUNT", competition.entry_fee.Value.Grouped())),
            _ => ("play", I18n.T("home.play_now")),
        };
        button.Icon = icon;
        button.Component.SetText(text);
    }

    static string Fill(string term, int current, int target) =>
        I18n.T(
            term,
            new Dictionary<string, string>
            {
                ["current"] = current.ToString(CultureInfo.InvariantCulture),
                ["target"] = target.ToString(CultureInfo.InvariantCulture),
            }
        );
}
