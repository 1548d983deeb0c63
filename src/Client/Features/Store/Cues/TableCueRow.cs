using Newtonsoft.Json.Linq;
using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel.Store;

/// <param name="Owned">The player's own piece of it; none of what is for sale, or of the one that everybody has.</param>
/// <param name="IsUsual">Everybody has it.</param>
/// <param name="ShotsLeft">At this table.</param>
sealed record CueModel(Item Item, UserItem? Owned, bool IsUsual, bool IsInUse, int? ShotsLeft);

/// <summary>A cue in the store beside the table, where it can be taken up at once.</summary>
sealed class TableCueRow : CueRow, IRow<CueModel>
{
    protected override string Source => "pool_in_game_store";

    public static SceneObject Build() =>
        Build(
            static (card, use, repair) =>
                new TableCueRow
                {
                    Card = card,
                    Use = use,
                    RepairButton = repair,
                }
        );

    public void Show(CueModel cue) => Show(cue.Item, cue.Owned, isOwned: cue.IsUsual || cue.Owned is not null, cue.IsInUse, cue.ShotsLeft);

    /// <summary>The list of what is for sale has lost it.</summary>
    protected override void Bought()
    {
        Scenes.FindFirst<PoolStoreUI>()?.ShowOwned();
        base.Bought();
    }

    /// <summary>Nothing changes here until the table says so.</summary>
    protected override void UseCue() => GameStore.UpdateGameState(new JObject { ["action"] = "choose_cue", ["item_id"] = currentItem!.id });
}
