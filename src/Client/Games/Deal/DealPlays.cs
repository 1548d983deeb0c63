using Quorzel.Rules.Deal;

namespace Quorzel;

/// <summary>Where cards may go now, and what an action card may take. The server decides; this spares the player moves in vain.</summary>
static class DealPlays
{
    /// <summary>The tags of what cards are dropped on.</summary>
    public const string Properties = "prop_0",
        Bank = "bank_0",
        Discards = "stack_table_fire";

    /// <summary>Whoever holds it can play nothing else.</summary>
    public const string Jail = "jail";

    static DealGame Game => DealGame.Current;

    public static bool CanDrop(string tag, int value)
    {
        var face = Game.List[value];
        if (!GameStore.IsMyTurn() || DealHand.MovesLeft == 0 || (face.Name != Jail && DealHand.Has(Jail)))
            return false;
        return tag switch
        {
            Properties => face.IsProperty || CanBuild(face),
            Bank => !face.IsProperty && face.Name != Game.Rules.NeverBanked,
            Discards => face.IsAction && CanPlay(face),
            _ => false,
        };
    }

    /// <summary>An action card for which there is nothing on the table yet. Those that stop others, or go along with another card, say so themselves.</summary>
    public static bool IsUseless(int value) =>
        Game.List[value] is { IsAction: true, Name: not ("double_the_rent" or "force_to_pay") } face
        && !DealRules.StopCards.Contains(face.Name)
        && !CanPlay(face);

    public static bool CanBuild(DealCard face) => face.IsBuilding && DealSet.Mine().Exists(set => set.MayBuild(face.Name));

    /// <summary>Whether a card that copies others can stand for it now.</summary>
    public static bool CanCopy(int value) =>
        Game.List[value].Name != "abra_kadabra"
        && (Game.List[value].Name != "deal_breaker" || !Game.Rules.ForcesPayments)
        && CanDrop(Discards, value);

    /// <summary>Whether this action card may take something from that set, or do something for it.</summary>
    /// <param name="isGiving">The second choice of a swap: what is given.</param>
    public static bool MayChoose(string action, DealSet set, bool isGiving = false) =>
        action switch
        {
            "house" or "hotel" or "masjid" => set.IsMine && set.MayBuild(action),
            "lock_assets_plus" => set is { IsMine: true, IsComplete: true, IsLocked: false },
            "take_property_from_all" => set is { IsMine: true, IsLocked: false },
            "force_deal" when isGiving => set is { IsMine: true, IsComplete: false, IsLocked: false } && MayGoAlong(set),
            _ when set.IsMine || set.IsShielded => false,
            "deal_breaker" => set.IsComplete,
            "sly_deal_plus" => true,
            "steal_joker" => set.HasJoker,
            "sly_deal" => !set.IsComplete,
            "force_deal" => !set.IsComplete && MayGoAlong(set),
            "burn_to_fire" => set is { IsComplete: false, HasPlain: true },
            "buy_property" => !set.IsComplete && set.Properties.Exists(face => face.Price >= 1 && face.Price <= DealHand.Money),
            _ => false,
        };

    /// <summary>Whether an action card takes this one of a set's cards.</summary>
    public static bool MayTake(string action, DealCard face) =>
        face.IsProperty
        && action switch
        {
            "steal_joker" => face.IsJoker,
            "force_deal" => !face.IsJoker || !Game.Rules.ForcesPayments,
            "burn_to_fire" => !face.IsJoker,
            "buy_property" => face.Price >= 1 && face.Price <= DealHand.Money,
            _ => true,
        };

    /// <summary>The seats of others from whose hand a card can be taken.</summary>
    public static IEnumerable<int> WithCards() =>
        Enumerable
            .Range(0, GameStore.GetNumPlayers())
            .Where(static seat => seat != GameStore.GetMyIndex() && GameStore.GetStack($"stack_p_{seat}").Count > 0);

    static bool MayGoAlong(DealSet set) => set.HasPlain || !Game.Rules.ForcesPayments;

    static bool CanPlay(DealCard face)
    {
        if (DealRules.StopCards.Contains(face.Name))
            return false;
        return face.Name switch
        {
            "house" or "hotel" or "masjid" => CanBuild(face),
            "rent" => DealSet.Mine().Exists(set => set.MayCharge(face)),
            "double_the_rent" or "force_to_pay" => false,
            "sly_deal"
            or "sly_deal_plus"
            or "steal_joker"
            or "buy_property"
            or "deal_breaker"
            or "burn_to_fire"
            or "take_property_from_all" => HasTarget(face.Name),
            "force_deal" => HasTarget(face.Name) && DealSet.Mine().Exists(set => MayChoose(face.Name, set, isGiving: true)),
            "lock_assets_plus" => DealSet.Mine().Exists(set => MayChoose(face.Name, set)),
            "lock_assets" when Game.Rules.ForcesPayments => DealSet.Mine().Count > 0,
            "take_random_card" => WithCards().Any(),
            "shobeek_lobeek" => GameStore.GetStack($"bank_{GameStore.GetMyIndex()}").Any(card => DealHand.FaceOf(card)!.IsAction),
            "take_from_fire" => GameStore.GetStack(Discards).Any(card => DealHand.FaceOf(card)!.IsAction),
            _ => true,
        };
    }

    static bool HasTarget(string action) =>
        DealSet
            .OfOthers()
            .Exists(set => action == "take_property_from_all" ? set is { IsComplete: false, IsShielded: false } : MayChoose(action, set));
}
