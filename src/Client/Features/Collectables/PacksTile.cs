using Quorzel.Home;

[assembly: Quorzel.Entry<Quorzel.PacksTile>(order: 30)]

namespace Quorzel;

/// <summary>Packs are still to come: only the level is shown at which they open.</summary>
sealed class PacksTile : HomeTile
{
    public override string Icon => "packs";

    public override string Term => "home.features.packs";

    public override bool IsOffered => false;

    public override int? OpensAtLevel =>
        SignedIn.Settings is { show_home_packs_icon: true, show_item_collection_home_screen_button: false } settings ? settings.features_packs_level_unlocked : null;

    public override void Press() => NotYet.Tell("Packs");
}
