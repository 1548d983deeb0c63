using Quorzel.Models;
using Quorzel.Store;

[assembly: AtLoad<Quorzel.StoreSections>]

namespace Quorzel;

/// <summary>Opens the section of the store that others lead to.</summary>
abstract class StoreSections : IAtLoad
{
    public static void AtLoad() => SharedEvents.StoreSectionChosen.Add(Open);

    /// <summary>The tab comes first: what lies on another one does not hear of its section.</summary>
    static void Open(string section)
    {
        var tab = UniduxWrapper.State.GetState<NotificationState>().currentTabName;
        if (section is nameof(MyItemsTab) or nameof(QuickChatTab))
            tab = section;
        else if (!string.IsNullOrEmpty(tab) && (section == "tokens" || StoreModels.GetPopupTemplatePath(section) is not null))
            tab = nameof(StoreItemsTab);
        UniduxWrapper.Dispatch(StoreReducer.ActionCreator.ChangeCurrentTab(tab));
        UniduxWrapper.Dispatch(StoreReducer.ActionCreator.SetStorePopupName(IsClosed(section) ? "" : section));
    }

    static bool IsClosed(string section) =>
        section switch
        {
            "default" => true,
            "emotes" => StoreHelper.IsEmotesHidden,
            "special_moment" => SignedIn.Settings is not { special_moment_store_category: true },
            _ => false,
        };
}
