using Quorzel.LocalServer.Accounts;
using Quorzel.LocalServer.Items;

namespace Quorzel.LocalServer.Features;

/// <summary>
/// What players have paid for what may not come to its end. It stays noted in the account until then: a server that
/// stops before gives it back when it is up again.
/// </summary>
/// <param name="of">Where an account keeps it.</param>
/// <param name="refund">The reason for giving back what a stopped server has taken along.</param>
sealed class StakeBook(ServerState state, Func<Account, List<Stake>> of, string refund)
{
    /// <summary>Of this start of the server.</summary>
    readonly string run = $"{Guid.NewGuid()}";

    public void Remember(Account player, long owner, Bundle price)
    {
        of(player).Add(new(run, owner, price));
        state.Accounts.Save();
    }

    /// <summary>The player has nothing to do with it any more, or it is over.</summary>
    /// <returns>What he has paid.</returns>
    public IReadOnlyList<Bundle> Settle(Account player, long owner)
    {
        if (player.IsResident)
            return [];
        var mine = of(player).FindAll(stake => stake.Owner == owner && stake.Run == run);
        of(player).RemoveAll(mine.Contains);
        state.Accounts.Save();
        return [.. mine.Select(stake => stake.Price)];
    }

    public void GiveBack(Account player, long owner, Reason reason)
    {
        foreach (var price in Settle(player, owner))
            state.Belongings.Give(player, price, reason);
    }

    public void GiveBackWhatIsLeft(Account player)
    {
        foreach (var stake in of(player).FindAll(stake => stake.Run != run))
        {
            of(player).Remove(stake);
            state.Belongings.Give(player, stake.Price, new(refund, stake.Owner));
        }
    }
}

/// <param name="Run">Which start of the server holds what was paid for.</param>
/// <param name="Owner">Its id there.</param>
sealed record Stake(string Run, long Owner, Bundle Price);
