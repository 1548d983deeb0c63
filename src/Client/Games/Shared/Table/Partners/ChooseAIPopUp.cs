/*
 * Shows a tile for each computer partner that the game offers and sends the player's pick back to
 * the game. Build places an empty grid in a question dialog and gives the same grid to the
 * component. Change fills it anew whenever the game's list of offered ids changes, and a press on
 * a tile ends in SendChoose.
 */
using Newtonsoft.Json.Linq;

[assembly: Template<Quorzel.ChooseAIPopUp>("Prefabs/Popups/Games/All/ChooseAIPopup")]

namespace Quorzel;

/// <summary>Asks before the first deal which computer partner the player wants.</summary>
sealed class ChooseAIPopUp : StateWidget, ITemplate
{
    protected override string[] events { get; } = ["change:gs:ai_character_ids"];

    public required SceneObject avatarsContent { get; init; }

    public static SceneObject Build()
    {
        var partners = CompetitionAISelectionItem.Grid(TablePopup.Room);
        return QuestionPopup.Build(
            "ChooseAIPopUp",
            "games.with_ai_partner.choose",
            new ChooseAIPopUp { avatarsContent = partners },
            partners
        );
    }

    /// <summary>
    /// Takes the partners in the order of the settings, not of the game: offered [7, 3] with known
    /// 3, 5, 7 shows 3 and then 7. If either list is missing, the grid stays empty.
    /// </summary>
    public override void Change()
    {
        avatarsContent.DestroyChildrenNow();
        var offered = (GameStore.Read("ai_character_ids") as JArray)?.Select(id => (long)id).ToHashSet() ?? [];
        foreach (var character in (SignedIn.Settings?.ai_characters ?? []).Where(character => offered.Contains(character.id)))
        {
            var partner = new CompetitionAISelectionItem();
            avatarsContent.Children.Add(partner);
            partner.SetData(character, (int)character.id, active: true, SendChoose);
        }
    }

    /// <summary>
    /// The index is there only because the tile's callback passes it; the game is told the id. The
    /// dialog is then just hidden, not dismissed through PopupsScheduler.
    /// </summary>
    public void SendChoose(int index, long id)
    {
        GameStore.UpdateGameState(new JObject { ["action"] = "select_ai_partner", ["ai_character_id"] = id });
        Object.SetActive(false);
    }
}
