using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

/// <summary>The last of home's rooms: a table of one's own.</summary>
abstract class PrivateRoom
{
    const float IconSize = 140;

    public static SceneObject Build(int index, QuorzelGenericSwiper swiper) =>
        new Tile("PrivateRoom", "table")
        {
            IconSize = IconSize,
            Type = Theme.Headline1,
            Radius = Theme.Radius.Popup,
            Term = "rooms.private_game",
            Clicked =
            {
                () =>
                {
                    if (swiper.CurrentIndex == index)
                        ShowCreateGame();
                    else
                        swiper.ChangeContent(index);
                },
            },
        };

    static void ShowCreateGame() =>
        PopupsScheduler
            .Show<NewGamePopUp>(new BasePopup("new_game_popup_room") { TemplatePath = "Games/NewGamePopUp" })
            .OrNull()
            ?.ShowPrivateType(false);
}
