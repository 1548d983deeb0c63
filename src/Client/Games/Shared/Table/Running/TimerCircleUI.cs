using System.Globalization;
using Newtonsoft.Json.Linq;
using Quorzel.Interface;

namespace Quorzel.RunningGamePopup;

/// <summary>The ring on the bar that drains while the player is to move. It is switched on when the turn comes.</summary>
public sealed class TimerCircleUI : Component
{
    /// <summary>The ring is painted anew for every degree.</summary>
    const float Steps = 360;
    const double GlowTime = 0.4;

    /// <summary>The seconds of a full turn, and the share that is left.</summary>
    float stateTimeout,
        left;

    public required Image timeImage { get; init; }

    /// <summary>Shines in the colour that the player's seat has, if it has one.</summary>
    public required RoundedImage glowImage { get; init; }

    protected override void WhenEnabled()
    {
        var game = UniduxWrapper.State.GetState<GameListState>().currentGame ?? [];
        stateTimeout =
            Number(game["state_tm_constant"])
            + Number(game["state_tm_factor"]) * Number((game["game_options"] as JObject)?["play_timeout"]);
        var me = StateController.GetMyIndex(game);
        var seconds = Number((game["timeouts"] as JArray)?.ElementAtOrDefault(me));
        if (seconds > 0 && IsAway(game["players_away"], me))
            seconds = stateTimeout;
        left = stateTimeout > 0 ? seconds / stateTimeout : 0;
        Draw();

        glowImage.Object.SetActive(false);
        ItemsHelpers.GetActiveItem(SignedIn.User?.active_custom_items, "seat_color", Glow);
    }

    protected override void FixedStep()
    {
        if (left <= 0)
            return;
        left -= (float)Time.FixedStep / stateTimeout;
        Draw();
    }

    void Draw() => timeImage.FillAmount = MathF.Ceiling(left * Steps) / Steps;

    void Glow(Models.Item? item)
    {
        if (this == null)
            return;
        if (item is null)
        {
            Analytics.Log("NO GLOW");
            return;
        }
        var color = ItemsHelpers.GetSeatColor(item);
        glowImage.Color = color;
        glowImage.Shadow = Theme.Rest with { Offset = default, Color = color };
        glowImage.Object.SetActive(true);
        glowImage.Transform.LocalScale = default;
        glowImage.Transform.ScaleTo(1, GlowTime);
    }

    static float Number(JToken? value) => value is JValue { Type: JTokenType.Integer or JTokenType.Float } number ? (float)number : 0;

    /// <summary>Marks come as an array, or as an object by seat.</summary>
    static bool IsAway(JToken? marks, int seat) =>
        (marks is JObject bySeat ? bySeat[seat.ToString(CultureInfo.InvariantCulture)] : (marks as JArray)?.ElementAtOrDefault(seat))
            is JValue { Value: true };
}
