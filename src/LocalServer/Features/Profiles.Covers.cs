using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Items;

namespace Quorzel.LocalServer.Features;

// What lies behind the players' pictures. New players own a few, the others are for sale.
sealed partial class Profiles
{
    const string CoverKind = "profile_cover";

    static readonly CatalogueItem usualCover = Cover(700, "cover_mosaic", "الأساسي", "Mosaic", 0);

    static readonly CatalogueItem[] covers =
    [
        Cover(701, "cover_caravan", "القافلة", "Caravan", 900) with
        {
            AssetName = "cover_caravan",
        },
        Cover(702, "cover_lanterns", "ليالي الفوانيس", "Nights of lanterns", 1200) with
        {
            AssetName = "cover_lanterns",
        },
        Cover(703, "cover_harbour", "ميناء الفجر", "Harbour at dawn", 500),
        Cover(704, "cover_cedars", "أرز الثلج", "Cedars in the snow", 500),
        Cover(705, "cover_pomegranates", "الرمان", "Pomegranates", 500),
    ];

    public override IEnumerable<CatalogueItem> Items => [usualCover, .. covers];

    static JObject DescribeUsualCover(Uri server) =>
        new(usualCover.Reference())
        {
            ["name"] = usualCover.Name,
            ["applies_on"] = CoverKind,
            ["avatar"] = new Uri(server, $"pictures/items/{usualCover.Id}.png").AbsoluteUri,
        };

    static CatalogueItem Cover(int id, string name, string arabic, string english, int price) =>
        new(id, name, CoverKind)
        {
            Arabic = arabic,
            English = english,
            Price = price,
        };
}
