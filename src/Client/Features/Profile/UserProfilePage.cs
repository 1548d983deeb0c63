namespace Quorzel;

/// <summary>The newer profile: a page of its own.</summary>
public sealed partial class UserProfilePage : Component
{
    public static void LoadProfilePage(long id)
    {
        if (id > 0)
            NotYet.Tell("The player's profile");
    }
}
