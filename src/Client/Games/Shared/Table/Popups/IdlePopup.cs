using Quorzel.Interface;

[assembly: Template<Quorzel.IdlePopup>("Prefabs/Popups/Games/All/IdlePopUp")]

namespace Quorzel;

/// <summary>The player has let a turn pass and does not play any more, until he says that he is back.</summary>
public sealed class IdlePopup : StateWidget, ITemplate
{
    protected override string[] events { get; } = ["change:gs:state"];

    public required Button backButton { get; init; }

    public static SceneObject Build()
    {
        var back = new GenericButton("Back") { Surface = Theme.Buttons.Green, Term = "ingame.idle.back" };
        var panel = TablePopup.Panel("IdlePopUp");
        panel.Components.Add(new IdlePopup { backButton = back.Button });
        panel.Children.Add(TablePopup.Title("ingame.idle.title"));
        panel.Children.Add(TablePopup.Text("ingame.idle.message"));
        panel.Children.Add(back);
        return panel;
    }

    /// <summary>Once the game is over there is no turn to come back to.</summary>
    public override void Change()
    {
        if (GameStore.InState("after_hands"))
            Object.SetActive(false);
    }

    protected override void WhenStarted() => backButton.Clicked.AddListener(GameStore.UnsetIdle);
}
