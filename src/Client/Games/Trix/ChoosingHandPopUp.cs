using Newtonsoft.Json.Linq;
using Quorzel.Interface;

[assembly: Template<Quorzel.ChoosingHandPopUp>("Prefabs/Popups/Games/All/ChoosingHandPopUp")]

namespace Quorzel;

/// <summary>Asks the owner of the kingdom which of its contracts is played next. The last one is chosen by itself.</summary>
sealed class ChoosingHandPopUp : Component, ITemplate
{
    const float Unasked = 0.5f;

    static readonly string[] contracts = ["King", "Queens", "Diamonds", "Ltoosh", "Latsheen", "Complex", "Trix", "tarneeb"];

    public static SceneObject Build()
    {
        var options = new SceneObject("HandOptions") { Components = { new LayoutElement() } };
        foreach (var contract in contracts)
            options.Children.Add(new ContractTile(contract));
        return QuestionPopup.Build("ChoosingHandPopUp", "trix.choose.title", new ChoosingHandPopUp(), options);
    }

    public void onHandClick(string handName)
    {
        GameStore.UpdateGameState(new JObject { ["action"] = "hand", ["hand"] = handName == "Latsheen" ? "Ltoosh" : handName });
        Object.SetActive(false);
    }

    /// <summary>Ends with the popup.</summary>
    public IEnumerator<Wait> CheckOneHand()
    {
        yield return Wait.Seconds(Unasked);
        if (Left() is [var last])
            onHandClick(last);
    }

    protected override void WhenCreated()
    {
        foreach (var tile in Object.Find("HandOptions")!.Children)
        {
            var contract = tile.Name[..^"Button".Length];
            tile.Get<Button>()!.Clicked.AddListener(() => onHandClick(contract));
        }
    }

    protected override void WhenEnabled()
    {
        Arrange(Object.Find("HandOptions")!);
        StartRoutine(CheckOneHand());
    }

    /// <summary>The kinds of contract that are still to be played. Some kingdoms have one twice.</summary>
    static List<string> Left()
    {
        var left = (GameStore.Read("hands") ?? new JArray()).Select(hand => hand.ToText()).ToList();
        foreach (var played in GameStore.Read("played_hands") ?? new JArray())
            left.Remove(played.ToText());
        return [.. left.Distinct()];
    }

    static void Arrange(SceneObject options)
    {
        var left = Left();
        var shown = options.Children.Where(tile => left.Contains(HandOf(tile))).ToList();
        foreach (var tile in options.Children)
            tile.SetActive(shown.Contains(tile));
        PairedRows.Arrange(options, shown, TablePopup.Room, ContractTile.TileHeight, Theme.Space.BetweenTargets);
    }

    /// <summary>As the server calls the contract of a tile; empty for one of the other games.</summary>
    static string HandOf(SceneObject tile) =>
        (tile.Name[..^"Button".Length], GameStore.IsKasra()) switch
        {
            ("Latsheen", true) => "Ltoosh",
            ("Latsheen", false) or ("Ltoosh", true) => "",
            var (contract, _) => contract,
        };
}
