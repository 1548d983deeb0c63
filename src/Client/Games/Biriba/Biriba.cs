using System.Globalization;
using Newtonsoft.Json.Linq;
using Quorzel.Rules.Melds;
using Quorzel.Shared.UI.Popups.Core;

[assembly: GameModule<Quorzel.Biriba>(Colour = 0xFF33446F)]
[assembly: Quorzel.DropRules<Quorzel.BiribaRaycaster>("Biriba")]

namespace Quorzel;

/// <summary>Long runs bring premiums. The fire is taken as a whole, and only by whoever lays something down then.</summary>
public sealed class Biriba : MeldGame
{
    static readonly BiribaRules rules = new();

    public override GamesOrientationInfo Orientation(string name) => new(name, OrientationMode.Portrait, IsInNewSystem: false);

    public override MeldRules Rules => rules;

    public override int NumOfCards => Packs.WithFourJokers.Count;

    protected override bool KeepsLongMelds => true;

    /// <summary>Two packets lie there too.</summary>
    public override MeldLayout Arrange(MeldLayout usual, bool isWide) =>
        usual with
        {
            Deck = usual.Deck with { X = -62 },
            Fire = usual.Fire with { X = 62 },
            CardWidth = MathF.Min(usual.CardWidth, 108),
        };

    public override string DrawHint => "melds.hint.draw_fire";

    public override bool CanGoDown(List<List<JToken>> groups) => groups.Count > 0;

    public override bool ITookFromFire() => (int)GameStore.Read("player_took_from_fire", Nobody) == GameStore.GetMyIndex();

    public override string? WhyNotBurn(int value) => base.WhyNotBurn(value) ?? (ITookFromFire() ? "down_before_return_fire" : null);

    public override string? WhyNotLayOff() => WhyNotLay();

    /// <summary>Whoever has taken the fire gives it back there.</summary>
    public override void TakeFromDeck()
    {
        if (GameStore.IAmPlaying() && GameStore.IsMyTurn() && ITookFromFire())
            GameStore.UpdateGameState(new JObject { ["action"] = "return_fire_stack", ["source"] = GameStore.Source });
        else
            base.TakeFromDeck();
    }

    /// <summary>Which of the packets a player has taken.</summary>
    public override JObject? PlayerHandInfo(int playerIndex)
    {
        var packet = GameStore.ReadFromArray($"biribaki_owner.{playerIndex.ToString(CultureInfo.InvariantCulture)}", "").ToText();
        return new()
        {
            ["hand_info"] = packet == "" ? "" : string.Create(CultureInfo.InvariantCulture, $"B{GameStore.GetStackNum(packet) + 1}"),
            ["suit"] = "",
        };
    }

    public static void Pass() => GameStore.UpdateGameState(new JObject { ["action"] = "pass" });

    protected override bool HasWon(int column, int winner) => column == winner % 2;

    protected override void TakeFrom(JArray fire) =>
        PopupsScheduler.Show(new BasePopup(BiribaTakeFirePopup.Id) { TemplatePath = BiribaTakeFirePopup.Path });

    protected override JToken NameOf(JToken card, bool isLaidOff) => card[isLaidOff ? "id" : "val"]!;
}
