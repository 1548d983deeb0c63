using Quorzel.Shared.UI.Popups.Core;

[assembly: Quorzel.TableButton<Quorzel.GameInfoButton>(Quorzel.ButtonGroup.Info, order: 10)]
[assembly: Quorzel.TableButton<Quorzel.GameInfoButton>(Quorzel.ButtonGroup.Menu, order: 50)]
[assembly: Quorzel.TableButton<Quorzel.GameInfoButton>(Quorzel.ButtonGroup.MoreActions, order: 20)]

namespace Quorzel;

/// <summary>Tells what holds at the table.</summary>
public sealed class GameInfoButton : TableButton
{
    public override string Icon => "info";

    public override string Term => "ingame.about_table";

    public override void ButtonClicked() =>
        PopupsScheduler.Show(
            new BasePopup("info_popup")
            {
                TemplatePath = "Prefabs/Popups/Games/GameOptionsPopUp",
                OpenAnimation = new(PopupAnimation.PopupAnimationTween.None),
            }
        );
}
