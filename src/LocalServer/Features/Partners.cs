using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;
using Quorzel.LocalServer.Features;
using Quorzel.LocalServer.Http;
using Quorzel.LocalServer.Tables;

[assembly: Feature<Partners>]

namespace Quorzel.LocalServer.Features;

/// <summary>Computer partners: who there is, and how they can be asked to bid.</summary>
sealed class Partners : Feature
{
    /// <summary>The kind of option by which a partner bids so many tricks more or fewer.</summary>
    const string Bidding = "bidding";

    static readonly (string Value, int Tricks)[] styles = [("bold", 1), ("usual", 0), ("careful", -1)];

    /// <summary>Whom a player wants when he joins a competition, and how that one is to bid.</summary>
    public static (long Character, int Boldness) ChosenIn(JObject wanted) =>
        (
            Character.All.FirstOrDefault(character => character.Id == (long?)wanted["ai_character_id"])?.Id ?? 0,
            Array.Find(styles, style => style.Value == (string?)wanted.SelectToken("ai_partner_options." + Bidding)).Tricks
        );

    public override JObject Settings(ApiRequest visit) =>
        new()
        {
            ["ai_partnering_games"] = GameSetup.Partnered.ToJson(),
            ["ai_characters"] = new JArray(
                Character.All.Select(character => new JObject
                {
                    ["id"] = character.Id,
                    ["login"] = character.Login,
                    ["avatar"] = $"qcontent:/pictures/avatars/{character.Id}.png",
                })
            ),
            ["ai_partner_bid_options"] = new JArray(
                styles.Select(style => new JObject
                {
                    ["value"] = style.Value,
                    ["term"] = "ai_partner.bidding." + style.Value,
                    ["type"] = Bidding,
                    ["is_default"] = style.Tricks == 0,
                })
            ),
            ["tarneeb_ai_options_popup"] = true,
            ["tarneeb_ai_voting_buttons"] = true,
        };

    public override JObject AtTable(Table table, int seat) =>
        !table.HasComputerPartners
            ? base.AtTable(table, seat)
            : new()
            {
                ["with_ai_partnering"] = true,
                ["ai_partner_seat"] = new JArray(Enumerable.Range(0, table.Seated.Count()).Select(table.IsForPartner)),
                ["ai_character_ids"] = new JArray(table.FreeCharacters),
                ["remaining_voters"] = new JArray(table.Voters.Order()),
            };
}
