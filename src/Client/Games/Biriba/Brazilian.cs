using Newtonsoft.Json.Linq;
using Quorzel.Rules.Melds;
using Quorzel.Shared.UI.Popups.Core;

[assembly: GameModule<Quorzel.Brazilian>(Colour = 0xFF1E5B3F)]
[assembly: Quorzel.DropRules<Quorzel.BiribaRaycaster>("Brazilian")]

namespace Quorzel;

/// <summary>Runs and sets; those of seven cards bring a premium. A side that is half way to the end has to begin with more.</summary>
public sealed class Brazilian : MeldGame
{
    const ChosenFor Everything = ChosenFor.NewTable | ChosenFor.PlayNow | ChosenFor.Competition;

    const int MinSuperRoundSum = 75;

    static readonly BrazilianRules rules = new();

    public override string? Table => GamesHelper.IsPortraitMode(nameof(Brazilian)) ? null : "BrazilianLandscape";

    public override GamesOrientationInfo Orientation(string name) => new(name, OrientationMode.Both, IsInNewSystem: true);

    public override MeldRules Rules => rules;

    public override int NumOfCards => Packs.WithoutJokers.Count;

    protected override bool KeepsLongMelds => true;

    public override bool LaysSingleMeldAtOnce => true;

    public override bool AsksForSum => IsSuperRound;

    bool IsSuperRound => (bool?)(GameStore.Read("super_mode") as JArray)?.ElementAtOrDefault(GameStore.GetMyIndex() % 2) == true;

    public override IEnumerable<TableChoice> Choices =>
        [
            new("direct_mode", true, false)
            {
                Names = ["game_option.direct_mode.direct", "game_option.direct_mode.indirect"],
                For = Everything,
                Usual = SignedIn.Settings is { brazilian_default_direct: true },
                IsRemembered = true,
            },
            new("final_score", 2000, 1000)
            {
                Term = "create_game.final_score",
                For = Everything,
                Usual = 1000,
                IsRemembered = true,
                IsForWholeGames = true,
            },
        ];

    public override int? GetDefaultNumOfPlayers() => 4;

    /// <summary>The summary waits until the scores of the last round are closed, or lost with their screen.</summary>
    public override string GetCurrentLB(bool suppressOwn) =>
        GameStore.InState("after_hands") && PopupsScheduler.GetPopupFromList(BrazilianScoresPopup.Id) is { SceneObject: not null }
            ? ""
            : base.GetCurrentLB(suppressOwn);

    /// <summary>The two hundreds lie there too.</summary>
    public override MeldLayout Arrange(MeldLayout usual, bool isWide) =>
        usual with
        {
            Deck = usual.Deck with { X = -62 },
            Fire = usual.Fire with { X = 62 },
            CardWidth = MathF.Min(usual.CardWidth, 108),
        };

    public override int SumNeeded() => IsSuperRound ? MinSuperRoundSum : 1;

    public override string DrawHint => "melds.hint.draw_fire";

    public override bool CanGoDown(List<List<JToken>> groups) => groups.Count > 0 && GetGroupsSum(groups) >= SumNeeded();

    public override string? WhyNotLayOff() => WhyNotLay();

    protected override bool HasWon(int column, int winner) => column == winner % 2;

    public override bool ShowsFire => true;

    protected override void TakeFrom(JArray fire) =>
        PopupsScheduler.Show(new BasePopup(BiribaTakeFirePopup.Id) { TemplatePath = BiribaTakeFirePopup.Path });

    protected override JToken NameOf(JToken card, bool isLaidOff) => card["id"]!;

    protected override bool LaysOffByMoving => true;
}
