namespace Quorzel;

static class CompetitionsAnalytics
{
    public static void LogInAppButton(string buttonName, string buttonLocation)
    {
        Analytics.SendEvent(buttonLocation, new() { ["button_name"] = buttonName });
        QuorzelHandlers.VarduneLog(
            new JObjectEvent("log_in_app_button", new() { ["button_name"] = buttonName, ["button_location"] = buttonLocation })
        );
    }
}
