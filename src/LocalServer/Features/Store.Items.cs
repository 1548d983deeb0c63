using Quorzel.LocalServer.Items;

namespace Quorzel.LocalServer.Features;

// What the store brings to the catalogue. Other features list what they sell themselves.
sealed partial class Store
{
    static readonly CatalogueItem[] items =
    [
        Colour(1101, "seat_color_emerald", "seat_color", "#2F9E6E", "مقعد زمردي", "Emerald seat"),
        Colour(1102, "seat_color_ruby", "seat_color", "#C2334D", "مقعد ياقوتي", "Ruby seat"),
        Colour(1103, "seat_color_sapphire", "seat_color", "#2F6F9F", "مقعد ياقوت أزرق", "Sapphire seat"),
        Colour(1104, "seat_color_amethyst", "seat_color", "#7B57B2", "مقعد أرجواني", "Amethyst seat"),
        Colour(1105, "seat_color_amber", "seat_color", "#E08A2E", "مقعد كهرماني", "Amber seat"),
        Colour(1106, "seat_color_pearl", "seat_color", "#E6EEF2", "مقعد لؤلؤي", "Pearl seat") with
        {
            Price = 90,
            Level = 12,
        },
        Colour(1111, "font_color_gold", "font_color", "#E0B040", "كتابة ذهبية", "Golden writing"),
        Colour(1112, "font_color_green", "font_color", "#2F9E6E", "كتابة خضراء", "Green writing"),
        Colour(1113, "font_color_red", "font_color", "#C2334D", "كتابة حمراء", "Red writing"),
        Colour(1114, "font_color_blue", "font_color", "#3F7FB8", "كتابة زرقاء", "Blue writing"),
        Colour(1115, "font_color_violet", "font_color", "#8A62C0", "كتابة بنفسجية", "Violet writing"),
        Colour(1116, "font_color_rose", "font_color", "#E0678F", "كتابة وردية", "Rose writing"),
        new(1121, "badge_crown", "seat_special")
        {
            Arabic = "شارة التاج",
            English = "Crown badge",
            Price = 120,
            Days = [7, 30, 90],
        },
        new(1122, "badge_spade", "seat_special")
        {
            Arabic = "شارة البستوني",
            English = "Spade badge",
            Price = 80,
            Days = [7, 30, 90],
        },
        TableTop(1201, "table_midnight", "طاولة منتصف الليل", "Midnight table", 2400),
        TableTop(1202, "table_pomegranate", "طاولة الرمان", "Pomegranate table", 2800),
        TableTop(1203, "table_lanterns", "طاولة الفوانيس", "Lantern table", 4200, isMoving: true),
        TableTop(1204, "table_roses", "طاولة الورد", "Rose table", 4200, isMoving: true),
        new(5101, "xps_half_more", "xps")
        {
            Arabic = "معزّز ×1.5",
            English = "Booster ×1.5",
            Value = "1.5",
            Price = 900,
            Days = [3],
        },
        new(5102, "xps_double", "xps")
        {
            Arabic = "معزّز ×2",
            English = "Booster ×2",
            Value = "2",
            Price = 700,
            Days = [1],
        },
    ];

    static CatalogueItem Colour(int id, string name, string kind, string colour, string arabic, string english) =>
        new(id, name, kind)
        {
            Arabic = arabic,
            English = english,
            Value = colour,
            Price = 40,
            Days = [7, 30, 90],
        };

    /// <summary>Its pictures come in the sizes that clients ask for by name, and in one for tables that lie wide.</summary>
    static CatalogueItem TableTop(int id, string name, string arabic, string english, int price, bool isMoving = false) =>
        new(id, name, TableKind)
        {
            Arabic = arabic,
            English = english,
            Price = price,
            Days = [30],
            AssetName = isMoving ? name : "",
            Details = visit =>
                new()
                {
                    ["avatar"] = new Uri(visit.Server, $"pictures/items/{id}-original.png").AbsoluteUri,
                    ["supplementary_avatar"] = new Uri(visit.Server, $"pictures/items/{id}-wide.png").AbsoluteUri,
                    ["use_addressable"] = isMoving,
                },
        };
}
