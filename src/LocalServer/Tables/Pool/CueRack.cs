using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;
using Quorzel.LocalServer.Items;

namespace Quorzel.LocalServer.Tables.Pool;

/// <summary>The cues of one player at the table. Residents play with the one that everybody has.</summary>
sealed class CueRack(Func<Account?> player)
{
    int? chosen;

    IEnumerable<OwnedItem> Owned => player()?.Items.Where(owned => PoolCue.All.Any(cue => cue.Id == owned.ItemId)) ?? [];

    /// <summary>What the player has chosen here, or uses anyway.</summary>
    public int Chosen =>
        (
            Owned.FirstOrDefault(owned => owned.ItemId == chosen) ?? (chosen is null ? Owned.FirstOrDefault(owned => owned.IsActive) : null)
        )?.ItemId
        ?? PoolCue.Default.Id;

    /// <summary>A worn one strikes like the one that everybody has.</summary>
    public PoolCue InHand => Best(Chosen) is { UsesLeft: > 0 } ? PoolCue.All.First(cue => cue.Id == Chosen) : PoolCue.Default;

    public bool Choose(int? cue)
    {
        if (cue != PoolCue.Default.Id && Best(cue) is null)
            return false;
        chosen = cue;
        return true;
    }

    public void WearOut()
    {
        if (Best(Chosen) is { UsesLeft: > 0 } owned)
            owned.UsesLeft--;
    }

    public JObject Describe()
    {
        var cues = new JObject { [$"{PoolCue.Default.Id}"] = PoolCue.Default.Describe(null) };
        foreach (var cue in PoolCue.All)
            if (Best(cue.Id) is { } owned)
                cues[$"{cue.Id}"] = cue.Describe(owned.UsesLeft ?? 0);
        return cues;
    }

    /// <summary>Of several alike, the one that is worn least.</summary>
    OwnedItem? Best(int? cue) => Owned.Where(owned => owned.ItemId == cue).MaxBy(owned => owned.UsesLeft);
}
