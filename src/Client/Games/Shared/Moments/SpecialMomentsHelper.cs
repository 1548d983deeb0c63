namespace Quorzel.Games.SpecialMoments;

/// <summary>Effects that players own, for a card that is played at the right moment.</summary>
public static partial class SpecialMomentsHelper
{
    /// <summary>Where the effects of a moment are seen. Its item has an address for each.</summary>
    public const string ChargingKey = "card_charging",
        ChargedKey = "card_charged",
        PreviewKey = "preview",
        CardKey = "card",
        TableKey = "table",
        PlayerAreaKey = "player_area",
        PlayerAvatarKey = "player_avatar";

    const float ShakeTime = 0.4f,
        PixelsPerShake = 60;

    static readonly PerRun<double> shakesUntil = new(() => 0);

    /// <summary>For how many seconds a card must be held.</summary>
    public static float ChargingDuration =>
        UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts?.special_moment_charging_duration ?? 0;

    /// <summary>Only its owner sees it, before the card is played.</summary>
    public static bool IsPreMoment(string key) => key is ChargingKey or ChargedKey or PreviewKey;

    /// <summary>Moves the table, and not the camera: what stands still around it need not be drawn anew.</summary>
    public static void ShakeTable(float amount)
    {
        // One that began within another would end askew.
        if (amount <= 0 || Time.SinceStart < shakesUntil.Value || Scenes.FindFirst<GameTable>()?.Object.Parent is not { } table)
            return;
        shakesUntil.Value = Time.SinceStart + ShakeTime;
        table.Transform.ShakePosition(ShakeTime, amount * PixelsPerShake, vibrato: 25);
    }

    public static SceneObject? GetCardObject(int id) =>
        CardsController.ins is { } cards && cards.FinishedInstantiating() && id >= 0 && id < cards.allCards.Count
            ? cards.allCards[id].Object
            : null;

    /// <returns>None if there is no such content, or the parent has gone meanwhile.</returns>
    public static async Task<SpecialMomentEffect?> CreateEffect(string address, SceneObject parent)
    {
        var template = await AddressableHelper.Load(address, ItemsHelpers.AppliesOn.SpecialMoment);
        return template == null || parent == null
            ? null
            : AddressableHelper
                .Instantiate(address, ItemsHelpers.AppliesOn.SpecialMoment, template, parent)!
                .Add(new SpecialMomentEffect());
    }
}
