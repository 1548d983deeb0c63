/*
 * Shows the advert panel in three states, and the loading screen that comes before an advert. The
 * three differ only in format and seconds, which Show packs into the popup parameters along with a
 * made-up advert.
 */
using Quorzel.Ads;
using Quorzel.Look;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Samples<AdSamples>]

namespace Quorzel.Look;

sealed class AdSamples : ISamples
{
    /// <summary>
    /// The pair with 10 and 0 seconds shows the rewarded panel while it still has time to count and
    /// when none is left.
    /// </summary>
    public static Dictionary<string, Action> All =>
        new()
        {
            ["house_advert"] = () => Show(AdFormat.Rewarded, 10),
            ["house_advert_counted"] = () => Show(AdFormat.Rewarded, 0),
            ["house_advert_leaver"] = () => Show(AdFormat.Interstitial, 10),
            ["ads_loading"] = () => AdsLBHelper.ShowLoadingScreen("look"),
        };

    /// <summary>
    /// The format is passed twice, as text inside the advert's Info and as a value under "Format",
    /// so both come from the one argument and can't disagree. The title and text follow the current
    /// language.
    /// </summary>
    static void Show(AdFormat format, int seconds) =>
        PopupsScheduler.Show(
            new BasePopup(HouseAdvertPanel.ID)
            {
                TemplatePath = HouseAdvertPanel.Path,
                CloseBackground = false,
                Parameters = new PopupParams()
                    .Set(
                        "Advert",
                        new HouseAdvert
                        {
                            picture = "https://pictures.example/advert.png",
                            url = "quorzel://store",
                            seconds = seconds,
                            Info = new("look", format.ToString()),
                            title = I18n.IsCurrentLangRTL() ? "سوق الليل مفتوح" : "The night market is open",
                            text = I18n.IsCurrentLangRTL()
                                ? "اثنتا عشرة بطاقة، وطاولة لمن يجمعها"
                                : "Twelve cards, and a table for whoever has them all",
                        }
                    )
                    .Set("Format", format)
                    .Set("CustomData", null),
            }
        );
}
