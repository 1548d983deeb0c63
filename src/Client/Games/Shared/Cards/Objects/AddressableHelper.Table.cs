/*
 * Checks LoadGame.isLoaded once a frame and, when it is true, passes the arguments unchanged to
 * Load and returns its result.
 */
namespace Quorzel;

public static partial class AddressableHelper
{
    /// <summary>Waits for the table first.</summary>
    public static async Task<Template?> LoadAfterGameLoaded(string address, string? appliesOn = null, Action<Template?>? action = null)
    {
        while (!LoadGame.isLoaded)
            await Wait.NextFrame;
        return await Load(address, appliesOn, action);
    }
}
