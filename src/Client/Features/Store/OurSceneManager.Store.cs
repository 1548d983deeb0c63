/*
 * Opens the store at a section: it changes the scene unless the store is active, then dispatches
 * the section's name. For "default" and sections that IsClosed rules out, the name is empty; names
 * unknown to IsClosed go through unchanged.
 */
namespace Quorzel;

public sealed partial class OurSceneManager
{
    /// <param name="popupName">The section to open, or "default".</param>
    public static void GoToStore(string popupName)
    {
        if (GetActiveScene() != Store)
            GoToScene(Store);
        UniduxWrapper.Dispatch(StoreReducer.ActionCreator.SetStorePopupName(IsClosed(popupName) ? "" : popupName));
    }

    public static void GoToStore(string activeTab, string windowName) => GoToStore(windowName);

    static bool IsClosed(string section) => section switch
    {
        "default" => true,
        "emotes" => StoreHelper.IsEmotesHidden,
        "special_moment" => SignedIn.Settings is not { special_moment_store_category: true },
        _ => false,
    };
}
