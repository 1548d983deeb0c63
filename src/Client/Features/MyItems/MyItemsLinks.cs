[assembly: AtLoad<Quorzel.MyItems.MyItemsLinks>]

namespace Quorzel.MyItems;

/// <summary>Links of our site that lead to the player's own things.</summary>
abstract class MyItemsLinks : IAtLoad
{
    public static void AtLoad()
    {
        Routes.Answer("profile/my_items", static (_, _) => MyItemsHelper.RedirectToMyItemsInProfile());
        Routes.Answer("profile/my_items_popup", static (_, _) => MyItemsHelper.RedirectToMyItemsPopup());
        Routes.Answer("profile/my_items_popup_animated", static (_, _) => MyItemsHelper.RedirectToMyItemsPopupWithButtonAnimation());
    }
}
