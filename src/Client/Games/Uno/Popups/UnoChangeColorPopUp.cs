using Newtonsoft.Json.Linq;
using Quorzel.Interface;

[assembly: Template<Quorzel.UnoChangeColorPopUp>("Prefabs/Popups/Games/Uno/ChangeColorPopUp")]

namespace Quorzel;

/// <summary>Asks for the colour of a wild card.</summary>
sealed class UnoChangeColorPopUp : Component, ITemplate
{
    const float ButtonSize = 210;

    /// <summary>As they lie on the star of four colours.</summary>
    static readonly string[] colors = ["red", "green", "yellow", "blue"];

    JObject? action;

    public static SceneObject Build()
    {
        var popup = new UnoChangeColorPopUp();
        var buttons = new SceneObject("Colors")
        {
            Components =
            {
                new GridGroup
                {
                    Alignment = Alignment.MiddleCenter,
                    CellSize = new(ButtonSize),
                    Spacing = new(Theme.Space.BetweenBlocks),
                    Limit = GridLimit.Columns,
                    LimitCount = 2,
                },
                new ClosedByBackKey { Close = static () => UnoGameUI.Instance?.TakeBack() },
            },
        };
        foreach (var color in colors)
        {
            buttons.Children.Add(
                new SceneObject(color)
                {
                    Components =
                    {
                        new Image { Sprite = Resources.Load<Sprite>("Sprites/Uno/pick-" + color) },
                        new Button { Clicked = { () => popup.SendColor(color) } },
                    },
                }
            );
        }
        return QuestionPopup.Build("ChangeColorPopUp", "ingame.uno.choose_color", popup, buttons);
    }

    public void SetAction(JObject newAction) => action = newAction;

    public void SendColor(string color)
    {
        if (action is null)
            return;
        action["color"] = color;
        UnoActions.Send(action);
        Object.SetActive(false);
    }

    protected override void WhenDisabled() => action = null;
}
