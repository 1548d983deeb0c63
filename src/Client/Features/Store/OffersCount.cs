/*
 * Gives the Store tab its count from the settings, or 0 without them.
 */
[assembly: Quorzel.Entry<Quorzel.OffersCount>]

namespace Quorzel;

sealed class OffersCount : TabCount
{
    public override string Tab => "Store";

    public override int Count => SignedIn.Settings?.offers_count ?? 0;
}
