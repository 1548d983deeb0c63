using Quorzel.Models;
using Quorzel.Shared.UI.UserProfile;

namespace Quorzel;

/// <summary>What the sections of a profile ask of the server.</summary>
public static partial class PlayerProfileActions
{
    /// <param name="onComplete">Told whether the server has taken it.</param>
    public static void UpdateProfileSectionsSorting(ProfileSettings profileSettings, Action<bool>? onComplete)
    {
        Ask().Forget();

        async Task Ask() => onComplete?.Invoke((await Actions.UpdateProfileSettings(profileSettings)).Success);
    }
}
