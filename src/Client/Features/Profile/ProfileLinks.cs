/*
 * Registers the profile route at load: without an id it asks for the signed-in player, or 0 if
 * there is none, and an id that is no whole number is ignored.
 */
using System.Globalization;

[assembly: AtLoad<Quorzel.ProfileLinks>]

namespace Quorzel;

/// <summary>Links of our site that lead to players.</summary>
abstract class ProfileLinks : IAtLoad
{
    public static void AtLoad() => Routes.Answer("profile", static (queries, _) =>
        {
            if (queries["id"] is not { } id)
                CoplayersHelper.GetUser(SignedIn.User?.id ?? 0);
            else if (long.TryParse(id, NumberStyles.Integer, CultureInfo.InvariantCulture, out var player))
                CoplayersHelper.GetUser(player);
        });
}
