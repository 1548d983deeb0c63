using Quorzel.Interface;

[assembly: AtLoad<Quorzel.RadioIcon>]

namespace Quorzel;

/// <summary>Of the button that opens the radio: lit while it plays, and swelling when it is to be noticed.</summary>
sealed class RadioIcon : Component, IAtLoad
{
    const float Swell = 1.5f,
        Half = 0.35f;
    const int Pulses = 3;

    [ReturnsAlive]
    static QuorzelRadio? Radio => QuorzelRadio.Instance is { } radio && radio.IsAvailable() ? radio : null;

    public static void AtLoad()
    {
        Routes.Answer("quorzel_radio", static (_, _) => Radio?.ShowPopUp());
        Routes.Answer("quorzel_radio/:station_id", static (_, id) =>
        {
            if (int.TryParse(id, out var station))
                Radio?.ShowStationById(station);
        });
    }

    protected override void WhenEnabled()
    {
        if (Radio is not { } radio)
            return;
        Listen(radio.Changed, Follow);
        Follow();
        if (radio.CallForAttention())
            Pulse();
    }

    void Follow() => Object.Get<Image>()!.Color = QuorzelRadio.Instance?.IsOn == true ? Theme.BrassLight : Theme.Ivory;

    void Pulse()
    {
        var pulse = Tweens.Sequence();
        for (var i = 0; i < Pulses; i++)
            pulse.Append(Transform.ScaleTo(Swell, Half)).Append(Transform.ScaleTo(1, Half));
    }
}
