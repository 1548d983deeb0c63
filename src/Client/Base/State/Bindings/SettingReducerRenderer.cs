namespace Quorzel;

/// <summary>Base of what shows the player's own data. It may be told several times in a row that the state changed.</summary>
public abstract class SettingReducerRenderer : Component
{
    protected override void WhenStarted()
    {
        OnStateChanged(UniduxWrapper.State);
        SettingsReducer.On(this, OnStateChanged);
    }

    public abstract void OnStateChanged(State state);
}
