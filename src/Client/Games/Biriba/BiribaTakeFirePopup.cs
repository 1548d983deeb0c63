using Newtonsoft.Json.Linq;
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.BiribaTakeFirePopup>("Prefabs/Popups/Games/Biriba/BiribaTakeFirePopup")]

namespace Quorzel;

/// <summary>Shows the fire to whoever thinks of taking it.</summary>
sealed class BiribaTakeFirePopup : StateWidget, ITemplate
{
    public const string Id = "biriba_take_fire_popup", Path = "Prefabs/Popups/Games/Biriba/BiribaTakeFirePopup";

    protected override string[] events { get; } = ["change:gs:hs:player_turn"];

    public static SceneObject Build()
    {
        var popup = new BiribaTakeFirePopup();
        return new PopupPanel("BiribaTakeFirePopup", "fire")
        {
            Components = { popup },
            Children =
            {
                PopupPanel.Header("in_game.biriba.take.title"),
                TablePopup.Text("in_game.biriba.take.meaning"),
                FireRow.Build(new FireRow()),
                new GenericButton("Take") { Surface = Theme.Buttons.Green, Term = "in_game.biriba.take", Clicked = { popup.Take } },
            },
        };
    }

    public override void Change()
    {
        if (!GameStore.IsMyTurn() || GameStore.gameModule!.IStabbed() || GameStore.gameModule.ITookFromTable())
            PopupsScheduler.Dismiss(Id);
    }

    void Take()
    {
        GameStore.UpdateGameState(new JObject { ["action"] = "take_fire", ["source"] = GameStore.Source });
        PopupsScheduler.Dismiss(Id);
    }
}
