using Quorzel.Interface;

[assembly: Template<Quorzel.ChessChoosePawns>("Prefabs/Popups/Games/Chess/ChoosePawnsPopUp")]

namespace Quorzel;

/// <summary>Asks what a pawn in the last row is to become.</summary>
sealed class ChessChoosePawns : Component, ITemplate
{
    const float KeyWidth = 120,
        KeyHeight = 148,
        ManSize = 120;

    /// <summary>The letters of the pieces, each with its picture.</summary>
    public required Dictionary<string, Image> choices { get; init; }

    public static SceneObject Build()
    {
        var popup = new ChessChoosePawns { choices = [] };
        var keys = new SceneObject("Keys")
        {
            Components =
            {
                new HorizontalGroup { Alignment = Alignment.MiddleCenter, Spacing = Theme.Space.BetweenTargets },
            },
        };
        foreach (var letter in new[] { "q", "r", "b", "n" })
        {
            var (man, button) = (new Image { TakesRays = false }, new Button());
            popup.choices[letter] = man;
            button.Clicked.AddListener(() => popup.ChoosePawn(letter));
            keys.Children.Add(
                new SceneObject(ChessHelpers.forwardName[letter])
                {
                    Transform = { Size = new(KeyWidth, KeyHeight) },
                    Components =
                    {
                        new Image { Sprite = Resources.Load<Sprite>("Sprites/Chess/choice") },
                        button,
                        new LayoutElement { PreferredWidth = KeyWidth, PreferredHeight = KeyHeight },
                    },
                    Children =
                    {
                        new SceneObject("Man") { Transform = { Size = new(ManSize) }, Components = { man } },
                    },
                }
            );
        }
        var panel = TablePopup.Panel("ChoosePawnsPopUp");
        panel.Components.Add(popup);
        panel.Children.Add(TablePopup.Title("ingame.chess.promote"));
        panel.Children.Add(keys);
        return panel;
    }

    public void ChoosePawn(string pawn)
    {
        ChessActions.SetPawn(GameStore.Read("last_move")![1]!, pawn);
        Object.SetActive(false);
    }

    protected override void WhenEnabled()
    {
        foreach (var (letter, picture) in choices)
            picture.Sprite = ChessHelpers.PictureOf(ChessHelpers.MyColor, letter);
    }
}
