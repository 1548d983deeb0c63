[assembly: AtLoad<Quorzel.StoreSections>]

namespace Quorzel;

/// <summary>Opens the section of the store that others lead to.</summary>
abstract class StoreSections : IAtLoad
{
    public static void AtLoad() =>
        SharedEvents.StoreSectionChosen.Add(static section =>
            UniduxWrapper.Dispatch(StoreReducer.ActionCreator.SetStorePopupName(IsClosed(section) ? "" : section))
        );

    static bool IsClosed(string section) =>
        section switch
        {
            "default" => true,
            "emotes" => StoreHelper.IsEmotesHidden,
            "special_moment" => SignedIn.Settings is not { special_moment_store_category: true },
            _ => false,
        };
}
