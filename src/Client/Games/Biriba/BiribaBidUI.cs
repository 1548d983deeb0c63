using Newtonsoft.Json.Linq;
using Quorzel.Interface;

namespace Quorzel;

/// <summary>The suit in which long runs count double.</summary>
sealed class BiribaBidUI : StateWidget
{
    const float Size = 72;

    protected override string[] events { get; } = ["change:gs", "change:gs:trump"];

    public required ContractMark suitImg { get; init; }

    /// <summary>A panel for the corners of a table.</summary>
    public static SceneObject Build()
    {
        var mark = new ContractMark(Size);
        return new Row("Trump", Theme.Space.BetweenTargets, Alignment.MiddleCenter)
        {
            Components =
            {
                Theme.Panel.Image(Theme.Radius.Panel),
                new BiribaBidUI { suitImg = mark },
            },
            Children = { PopupPanel.Line("Name", "in_game.biriba.trump", Theme.Body2, Theme.Mist), mark },
        };
    }

    /// <summary>The old one stays until another has been named.</summary>
    public override void Change()
    {
        var trump = GameStore.Read("trump") as JValue;
        suitImg.Object.SetActive(trump?.Type == JTokenType.Integer);
        if (trump?.Type == JTokenType.Integer && (int)trump >= 0)
            suitImg.Show(trump.ToText());
    }
}
