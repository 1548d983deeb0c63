using System.Globalization;
using Newtonsoft.Json.Linq;

namespace Quorzel.Home;

static class BannersAnalytics
{
    enum BannersEvents
    {
        BannerClicked,
        SuperBannerClicked,
    }

    public static void BannerClicked(long banner_id) => Send(BannersEvents.BannerClicked, new() { ["banner_id"] = banner_id }, banner_id);

    public static void SuperBannerClicked(long super_banner_id, long super_offer_id, long offer_id) =>
        Send(
            BannersEvents.SuperBannerClicked,
            new()
            {
                ["super_banner_id"] = super_banner_id,
                ["super_offer_id"] = super_offer_id,
                ["offer_id"] = offer_id,
            },
            offer_id
        );

    static void Send(BannersEvents what, JObject args, long source)
    {
        var name = what.ToString();
        Analytics.SendEvent(name, args);
        QuorzelHandlers.VarduneLog(
            new InterfaceEvent(
                new(name, InterfaceEvent.ComponentType.home, new() { ["source_id"] = source.ToString(CultureInfo.InvariantCulture) })
            )
        );
    }
}
