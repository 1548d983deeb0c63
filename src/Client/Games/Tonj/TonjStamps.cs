using Newtonsoft.Json.Linq;
using Quorzel.Haptics;
using Quorzel.Interface;

namespace Quorzel;

/// <summary>Stamps the table when a player has overlooked a card that could go up.</summary>
sealed class TonjStamps : Component
{
    const float Size = 420,
        ReasonHeight = 68,
        Large = 1.8f,
        Strikes = 0.2f,
        Stays = 1.5f,
        Fades = 2;

    const int AboveSeats = 1100;

    public required Template tonjStamp { get; init; }
    public required Template tonjStampAr { get; init; }

    public static SceneObject Build() =>
        new("Stamps")
        {
            Transform = { AnchoredPosition = TableLayout.Current.Cloth.Middle },
            Components =
            {
                new Canvas
                {
                    OverridesSorting = true,
                    SortingLayer = SortingLayer.InGame,
                    SortingOrder = AboveSeats,
                },
                new TonjStamps { tonjStamp = Stamp("Marks/tonj"), tonjStampAr = Stamp("Marks/tonj-arabic") },
            },
        };

    public void CheckForStamp(JArray cmd)
    {
        if (cmd.Count < 2 || cmd[1].ToText() != "tonj")
            return;
        if (cmd.Count > 2 && cmd[2] is JValue { Type: JTokenType.Integer } seat)
            SharedEvents.OnActionBubbleEmit.Raise(
                new()
                {
                    content = I18n.TFixer("games.tonj"),
                    player = (int)seat,
                    type = "text",
                }
            );
        TonjStamp();
    }

    public void TonjStamp()
    {
        var stamp = (I18n.IsCurrentLangRTL() ? tonjStampAr : tonjStamp).Create(Object);
        if (GameStore.IsMyTurn())
            QuorzelHaptics.Vibrate();
        Tweens.Sequence().Append(stamp.Transform.ScaleTo(Large, Strikes / 2)).Append(stamp.Transform.ScaleTo(1, Strikes / 2));
        stamp.Get<TransparencyGroup>()!.FadeTo(0, Fades).After(Strikes + Stays).OnComplete(stamp.Destroy);
    }

    protected override void WhenCreated() => GameStore.OnCmdPlaySound.Add(CheckForStamp);

    protected override void WhenDestroyed() => GameStore.OnCmdPlaySound.Remove(CheckForStamp);

    static Template Stamp(string picture) =>
        new("Stamp", () => new Artwork(picture, Size) { Components = { new TransparencyGroup() }, Children = { Reason() } });

    static Row Reason() =>
        new("Reason")
        {
            Transform = { AnchoredPosition = new(0, -Size / 2 - ReasonHeight), Size = new(0, ReasonHeight) },
            Padding = new(26, 0),
            Components =
            {
                Theme.ChosenPill.Image(takesRays: false),
                new ContentFitter { Width = Fit.Preferred },
            },
            Children = { PopupPanel.Line("Text", "tonj.overlooked", Theme.Body2_Bold, Theme.Ivory) },
        };
}
