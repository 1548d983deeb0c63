/*
 * Turns the moments named in the game state into effects, kept by place and item. Both key changes
 * and Restore lead to LoadEffects, which claims a place in the dictionary and leaves the slow
 * creation to Make. The charging controller and the receiver then fetch effects with GetInfo and
 * move them to wherever they play, so an effect is shared and not copied.
 */
using Quorzel.Models;
using Quorzel.NewEdge.GameState;

namespace Quorzel.Games.SpecialMoments;

/// <summary>Makes the effects of all who sit at the table before they are needed. Each is made once, and goes to wherever it plays.</summary>
public sealed class SpecialMomentsCachingController : EngineStateBehaviour
{
    static readonly string[] keys =
    [
        SpecialMomentsHelper.ChargingKey,
        SpecialMomentsHelper.ChargedKey,
        SpecialMomentsHelper.CardKey,
        SpecialMomentsHelper.TableKey,
        SpecialMomentsHelper.PlayerAreaKey,
        SpecialMomentsHelper.PlayerAvatarKey,
    ];

    /// <summary>None while it is still being made.</summary>
    readonly Dictionary<(string Key, int Item), SpecialMomentEffect?> effects = [];

    /// <summary>
    /// Gives null for an item that was never loaded, is still loading or could not be made, so
    /// callers must do without.
    /// </summary>
    public SpecialMomentEffect? GetInfo(string key, int itemId) => effects.GetValueOrDefault((key, itemId)).OrNull();

    [KeyChangeEvent("change:gs:players_special_moments")]
    public void PreLoadMoments()
    {
        foreach (var (player, moments) in GetTypedKeyValue<Dictionary<long, MiniItem[]>>("players_special_moments") ?? [])
        {
            // The charge of others is never seen.
            foreach (var moment in moments)
                ItemsHelpers.GetItem(moment, item => LoadEffects(item, isOwn: player == SignedIn.User?.id));
        }
    }

    [KeyChangeEvent("change:gs:default_special_moments")]
    public void PreLoadDefaultMoments()
    {
        // Loaded as the player's own, charge included, since he charges these if he wears none.
        foreach (var moment in (GetTypedKeyValue<Dictionary<string, MiniItem>>("default_special_moments") ?? []).Values)
            ItemsHelpers.GetItem(moment, item => LoadEffects(item, isOwn: true));
    }

    protected override void Restore()
    {
        base.Restore();
        PreLoadMoments();
        PreLoadDefaultMoments();
    }

    void LoadEffects(Item? item, bool isOwn)
    {
        // The item may arrive after this component has gone.
        if (this == null || item?.special_moment_item_detail?.addressables is not { } addresses)
            return;
        foreach (var key in keys.Where(key => isOwn || !SpecialMomentsHelper.IsPreMoment(key)))
        {
            // The place is taken before the loading starts, so a second request meanwhile starts
            // nothing. An item first seen with another player gets four effects; if it turns out
            // to be the player's own too, only the two for charging are added.
            if (addresses.TryGetValue(key, out var address) && effects.TryAdd((key, item.id), null))
                Make((key, item.id), address).Forget();
        }
    }

    async Task Make((string, int) place, string address)
    {
        var effect = await SpecialMomentsHelper.CreateEffect(address, Object);
        if (effect == null)
            return;
        effects[place] = effect;
        // Hidden until a charge begins and shows it.
        effect.Frame.OrNull()?.Object.SetActive(false);
        // Above cards and players, whatever it lies on.
        var group = effect.Object.GetOrAdd<SortingGroup>();
        (group.SortingLayer, group.SortsAtRoot) = (SortingLayer.ParticlesInGame, true);
    }
}
