/*
 * Shows a box of power-ups on a block and reacts when a walk ends there. The stock is read from
 * the game store at each use, so the figure's pose and the toast follow the store, which this
 * class does not change. A pawn that can pick something up sets off the landing animations;
 * otherwise TellWhy decides whether to explain.
 */
using Newtonsoft.Json.Linq;

namespace Quorzel.Tower;

/// <summary>Holds power-ups for whoever comes to stand on it.</summary>
sealed class LootBox : PlatformType
{
    /// <summary>
    /// Stands for a missing list or box. It counts as neither empty nor filled for the toasts, and
    /// the figure idles as if filled.
    /// </summary>
    const int Unknown = -1;

    public required int id { get; init; }

    /// <summary>How many are left.</summary>
    int PowerUpsCount =>
        (GameStore.Read("board.lootboxes") as JArray)?.FirstOrDefault(box => (int?)box["id"] == id)?["powerups"]?.Count() ?? Unknown;

    public static SceneObject Build(int id, int position)
    {
        var (picture, figure) = TowerPicture.Figure("LootBox", "", TowerOrder.Obstacle);
        return new SceneObject($"LootBox_{position}")
        {
            Components =
            {
                picture,
                figure,
                new LootBox { id = id, Figure = figure },
            },
        };
    }

    public override void OnPlayerStanding(Player pawn)
    {
        if (!PowerUp.CanPickAPowerUp())
        {
            TellWhy();
            return;
        }
        Sounds.PlaySFX("lootbox_on_stand");
        // A count of 1 sends the figure over to its empty pose after landing; 2 or more lead back
        // to the loop.
        var isLast = PowerUpsCount == 1;
        Figure!.Play("Land");
        Figure.Queue(isLast ? "TransitionToEmpty" : "TransitionToLoop", after: 1);
        Figure.Queue(isLast ? "IdleEmpty" : "IdleLoop", loops: true);
    }

    /// <summary>There is nothing to be had for the player.</summary>
    void TellWhy()
    {
        var hasRoom = PowerUp.GetPlayerPowerUps(GameStore.GetMyIndex()).Count < PowerUp.CountOfSlots();
        if (GameStore.IsMyTurn() && (hasRoom ? PowerUpsCount == 0 : PowerUpsCount > 0))
            ToastMessage.ShowDynamicToast(I18n.TFixer("snakes_and_ladders.power_up." + (hasRoom ? "empty_lootbox" : "full_slots")));
    }

    void Rest() => Figure!.Play(PowerUpsCount == 0 ? "IdleEmpty" : "IdleLoop", loops: true);

    protected override void WhenCreated() => Rest();
}
