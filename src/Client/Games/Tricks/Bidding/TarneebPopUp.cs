using Newtonsoft.Json.Linq;
using Quorzel.Interface;

[assembly: Template<Quorzel.TarneebPopUp>("Prefabs/Popups/Games/All/TarneebPopUp")]

namespace Quorzel;

/// <summary>Asks whoever has won the bidding for the trump.</summary>
public sealed class TarneebPopUp : Component, ITemplate
{
    const float ButtonHeight = 152, SuitSize = 92;

    public static SceneObject Build()
    {
        var width = (Theme.TablePopupWidth - 2 * Theme.Space.Inside - Theme.Space.BetweenBlocks) / 2;
        var suits = new SceneObject("Suits")
        {
            Components =
            {
                new GridGroup
                {
                    CellSize = new(width, ButtonHeight),
                    Spacing = new(Theme.Space.BetweenBlocks),
                    Limit = GridLimit.Columns,
                    LimitCount = 2,
                },
            },
        };
        for (var suit = 0; suit < 4; suit++)
            suits.Children.Add(new SuitButton(suit, SuitSize) { Components = { new TarneebButton { tarneeb = suit } } });
        return QuestionPopup.Build("TarneebPopUp", "ingame.trump.title", new TarneebPopUp(), suits);
    }

    public void ChooseTarneeb(int tarneeb)
    {
        GameStore.UpdateGameState(new JObject { ["action"] = "tarneeb", ["tarneeb"] = tarneeb });
        Object.SetActive(false);
    }
}

/// <summary>Names its suit in the popup around it.</summary>
public sealed class TarneebButton : Component
{
    /// <summary>As the state counts suits.</summary>
    public int tarneeb { get; set; }

    protected override void WhenStarted() => Object.Get<Button>()!.Clicked.AddListener(() => Object.GetInParents<TarneebPopUp>()!.ChooseTarneeb(tarneeb));
}
