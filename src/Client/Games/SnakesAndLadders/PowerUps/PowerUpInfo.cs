/*
 * Keeps a seat's slots in step with the state: Change shows as many slots as the rules allow,
 * reads what is held and lets the subclass draw it. Destruction is the exception: Change then
 * takes the new list but leaves the old pictures, until ActivateDestroyPowerUp fades them out.
 * Subclasses supply Draw and should switch pictures through SetActive, which also ends running
 * tweens.
 */
using System.Numerics;
using Quorzel.Rules.SnakesAndLadders;

namespace Quorzel.Tower;

/// <summary>The slots in which a player holds his power-ups.</summary>
abstract class PowerUpInfo : StateWidget
{
    const double Fades = 1;

    protected override string[] events { get; } = ["change:gs", "change:gs:player_powerups", "change:gs:state"];

    /// <summary>The screen seat.</summary>
    public required int index { get; init; }

    /// <summary>One for each slot.</summary>
    public required Image[] powerUpsIamges { get; init; }

    /// <summary>
    /// Worked out on each use; below zero counts as nobody there, and the slots are hidden.
    /// </summary>
    public int realIndex => GameStore.MapIndexToRealIndex(index);

    /// <summary>What is held now.</summary>
    protected List<PowerUpKind> powerUps { get; private set; } = [];

    /// <summary>The slots themselves, below the pictures.</summary>
    protected SceneObject SlotOf(int slot) => powerUpsIamges[slot].Object.Parent!;

    public override void Change()
    {
        var isThere = realIndex >= 0 && GameStore.InState("in_hand");
        for (var slot = 0; slot < powerUpsIamges.Length; slot++)
            SlotOf(slot).SetActive(isThere && slot < PowerUp.CountOfSlots());
        // The old list is kept for its count, which tells Draw which pictures are new: from 1 to
        // 2, slot 1 is.
        var before = powerUps;
        powerUps = realIndex >= 0 ? PowerUp.GetPlayerPowerUps(realIndex) : [];
        // What is destroyed goes when its turn comes.
        if (!IsBeingDestroyed)
            Draw(before.Count);
    }

    public virtual void ChangeTurn() { }

    /// <summary>
    /// Fades the old pictures of anyone but the owner. With the owner, or with nothing in sight, it
    /// draws the current list, passing its own count so that nothing seems new.
    /// </summary>
    public virtual void ActivateDestroyPowerUp(bool isOwner)
    {
        if (!isOwner && powerUpsIamges.Any(image => image.Object.ActiveSelf))
        {
            Sounds.PlaySFX("power_up_destroy");
            foreach (var image in powerUpsIamges.Where(image => image.Object.ActiveSelf))
            {
                image.FadeTo(0, Fades).Ease(Ease.OutCubic);
                image.Transform.ScaleTo(2, Fades).OnComplete(() => SetActive(image, false));
            }
            return;
        }
        Draw(powerUps.Count);
    }

    protected override void Restore()
    {
        // Emptied first, so that Change passes 0 as the count before.
        powerUps = [];
        Change();
    }

    /// <param name="before">How many there were.</param>
    protected abstract void Draw(int before);

    protected static void SetActive(Image image, bool value)
    {
        // Both tweens must end before colour and scale are reset, or they would go on changing
        // them. The reset undoes the fade to 0 and the growth to 2, so the image can be used
        // again.
        Tweens.Kill(image);
        Tweens.Kill(image.Transform);
        image.Color = image.Color.WithAlpha(byte.MaxValue);
        image.Transform.LocalScale = Vector3.One;
        image.Object.SetActive(value);
    }

    /// <summary>
    /// Needs both a changed list and a DestroyPowerUps step in the playback; any other change is
    /// drawn at once.
    /// </summary>
    bool IsBeingDestroyed =>
        GameStore.HasChanged("player_powerups")
        && (GameStore.Read("playback") as Newtonsoft.Json.Linq.JArray ?? []).Any(step =>
            Playback.TryName<PowerUpKind>(step["type"].ToText(), out var kind) && kind == PowerUpKind.DestroyPowerUps
        );
}
