using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

/// <summary>A game that a new player may begin with.</summary>
public sealed class FTUEGameBar : Component
{
    public required Image gameCard { get; init; }
    public required LocalizedText gameTxt { get; init; }

    public string game { get; private set; } = "";

    public void UpdateBar(string gameName)
    {
        gameCard.Object.SetActive(gameName != "");
        if (gameName == "")
            return;
        game = gameName;
        gameTxt.Term = "games." + gameName;
        gameCard.Sprite = Resources.Load<Sprite>("SquareGameIcons/" + gameName);
    }

    public void GameSelection()
    {
        QuorzelHandlers.VarduneLog(new FtueChooseGame(game));
        OurSceneManager.GoToGameIndex(game, directToHome: true);
        PopupsScheduler.Dequeue();
    }

    /// <summary>Dormant until it is copied for a game.</summary>
    internal static SceneObject Build(float iconSize, TypeStyle type) => new Card(iconSize, type) { Object = { ActiveSelf = false } };

    sealed class Card : GenericButton
    {
        public Card(float iconSize, TypeStyle type)
            : base("FirstGame", new VerticalGroup { Spacing = Theme.Space.BetweenTargets })
        {
            var icon = new Image { TakesRays = false };
            var name = new LocalizedText();
            var bar = new FTUEGameBar { gameCard = icon, gameTxt = name };
            Surface = Theme.Row;
            Radius = Theme.Radius.Panel;
            Clicked.Add(bar.GameSelection);
            Components.Add(bar);
            Children.Add(new Artwork("Icon", icon, iconSize));
            Children.Add(new SceneObject("Name") { Components = { type.Label(Theme.Ivory), name } });
        }
    }
}
