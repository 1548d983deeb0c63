using Quorzel.Home;

[assembly: Quorzel.Entry<Quorzel.PiggyBankTile>(order: 20)]

namespace Quorzel;

/// <summary>The piggy bank is still to come: only the level is shown at which it opens.</summary>
sealed class PiggyBankTile : HomeTile
{
    public override string Icon => "piggy";

    public override string Term => "home.features.piggy_bank";

    public override bool IsOffered => false;

    public override int? OpensAtLevel =>
        SignedIn.Settings is { show_home_piggy_bank_icon: true, safe: null } settings ? settings.features_piggy_bank_level_unlocked : null;

    public override void Press() => NotYet.Tell("The piggy bank");
}
