using Newtonsoft.Json.Linq;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.BalootLastPurchasePopup>("Prefabs/Popups/Games/Baloot/BalootLastPurchasePopup")]
[assembly: Template<Quorzel.BalootLastPurchasePopup>("Prefabs/Popups/Games/Tito/TitoLastPurchasePopup")]

namespace Quorzel;

/// <summary>What the hand has brought both sides, and whether it was made. It goes when the next cards are dealt.</summary>
sealed partial class BalootLastPurchasePopup : StateWidget, ITemplate
{
    protected override string[] events { get; } = ["change:gs:state"];

    /// <summary>By the word that stands before them.</summary>
    public required Dictionary<string, ResultRow> rows { get; init; }

    /// <summary>The player's own side comes first; watchers see the sides as they are.</summary>
    static int Offset => GameStore.IAmPlaying() ? GameStore.GetMyIndex() % 2 : 0;

    public override void Change()
    {
        if (!GameStore.InState("between_hands"))
            PopupsScheduler.Dismiss(Baloot.ResultPopup);
    }

    protected override void Restore()
    {
        if (GameStore.InState("between_hands"))
            Render();
        else
            Change();
    }

    void Render()
    {
        var qaid = GameStore.IsQoyodGame() ? GameStore.Read("qaid_type").ToText() : "";
        rows["eats"].Object.SetActive(qaid == "");
        rows["qaid"].Object.SetActive(qaid != "");
        for (var column = 0; column < 2; column++)
        {
            var team = (column + Offset) % 2;
            rows["side"].Cells[column].Show(NameOf(team));
            rows["eats"].Cells[column].Write(Of("eats", team));
            rows["ground"]
                .Cells[column]
                .Write(
                    Of("ground", team) != "True" ? ""
                    : qaid != "" ? "-"
                    : "10"
                );
            rows["abnat"].Cells[column].Write(qaid != "" ? "-" : Of("score_hash.abnat", team));
            rows["projects"]
                .Cells[column]
                .Write(
                    string.Join('\n', (GameStore.Read("projects")?[team] ?? new JArray()).Select(project => Baloot.Word(project.ToText())))
                );
            rows["score"].Cells[column].Write(Of("score_hash.score", team));
            rows["score"].Cells[column].Paint(DesignConsts.ConvertColor(ScoreOf(team) < ScoreOf(1 - team) ? "#8e0e1e" : "#00511d"));
        }
        RenderContract(isJudged: qaid == "");
        if (qaid != "")
        {
            var caller = rows["qaid"].Cells[ColumnOf((int)GameStore.Read("qaid_caller", 0))];
            caller.Write(I18n.TFixer(BalootQoyodTypesPopUp.TermOf(qaid)));
            caller.Judge((bool)GameStore.Read("qaid_result", false));
        }
    }

    /// <summary>The buyer's side has the contract, the other one its answer; and one of them had to make the hand.</summary>
    void RenderContract(bool isJudged)
    {
        var (contract, stake) = (Purchase("sheryeh").ToText(), Purchase("multiplier_amount").ToText());
        var (buyer, initiator) = (SeatAt("sheryeh_buyer") ?? 0, SeatAt("multiplier_initiator"));
        var cells = rows["contract"].Cells;
        cells[ColumnOf(buyer)]
            .Write(
                stake switch
                {
                    "3" => $"{Baloot.Word(contract)} {Baloot.Word("three")}",
                    "qahwa" => $"{Baloot.Word(contract)} {Baloot.Word("qahwa")}",
                    _ => Baloot.Word(contract),
                }
            );
        var hasRaised = initiator is not null && stake is "2" or "4";
        if (hasRaised && ColumnOf(initiator!.Value) != ColumnOf(buyer))
            cells[ColumnOf(initiator.Value)].Write(Baloot.Word(stake == "2" ? "double" : "four"));
        if (isJudged)
            cells[ColumnOf(hasRaised ? initiator!.Value : buyer)].Judge((bool)GameStore.Read("score_hash.successful_sheryeh", false));
    }

    static string NameOf(int team) =>
        GameStore.IAmPlaying()
            ? I18n.T(team == GameStore.GetMyIndex() % 2 ? "ingame.score.us" : "ingame.score.them")
            : string.Join(
                '\n',
                new[] { team, team + 2 }.Select(seat => RunTimeTextFixer.Fix(GameStore.GetPlayer(seat)?["login"].ToText()))
            );

    static int ColumnOf(int seat) => (seat + Offset) % 2;

    static string Of(string key, int team) => GameStore.Read(key)?[team].ToText() ?? "";

    static int ScoreOf(int team) => (int)(GameStore.Read("score_hash.score")?[team] ?? 0);

    static JToken? Purchase(string key) => GameStore.Read(["nashra_hash." + key, "buying_hash." + key], null);

    /// <summary>Places are counted from the dealer himself here.</summary>
    static int? SeatAt(string key) => Baloot.arrangementToSeat((int?)Purchase(key), ((int)GameStore.Read("dealer", 0) - 1) % 4);
}
