using System.Globalization;

namespace Quorzel.Zorva;

/// <summary>Shows how many days the player's membership has left, in the text beside it.</summary>
public sealed class ZorvaRenderer : SettingReducerRenderer
{
    public string localizationParamsKey = "DAYS";

    public override void OnStateChanged(State state)
    {
        var days = state.GetState<SettingsState>().user?.zorva_left ?? 0;
        var text = Object.Get<LocalizedText>()!;
        text.Count = days;
        text.SetParameter(localizationParamsKey, days.ToString(CultureInfo.InvariantCulture));
    }
}
