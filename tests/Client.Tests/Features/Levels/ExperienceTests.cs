using Newtonsoft.Json.Linq;
using Quorzel.Shared.UI.Popups;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Client.Tests.Levels;

public sealed class ExperienceTests : PlayerAtHome
{
    static XpsPopup Popup => Scenes.FindAll<XpsPopup>().Single();

    [Fact]
    public void From_the_level_at_home_one_comes_to_the_boosters_which_raise_the_limit()
    {
        Host.Frames();
        Host.Click(Scenes.FindAll<ExpsLevel.ExpsLevelRenderer>().First(level => level.Object.IsActive).Object);
        Host.Until(() => PopupsScheduler.ContainsPopup("xps_onboarding"), "the explanation");
        Host.Seconds(1);
        Host.Click("CloseButton");
        Host.Until(() => Popup.xpsLimit.Text == "20,000", "the limit");
        Host.Until(() => Scenes.FindAll<XpsLogRenderer>().Any(line => line.Object.IsActive), "what has changed it");
        Host.Click(Popup.drawer.FindDeepChild("Item")!);
        Host.Click("Activate");
        Host.Until(() => Scenes.Find("Confirm") is not null, "the question");
        Host.Seconds(0.5);
        Host.Click("Confirm");
        Host.Until(() => Popup.xpsLimit.Text == "30,000", "the higher limit");
        Host.Until(
            () => Scenes.FindAll<XpsLogRenderer>().Any(line => line.Object.IsActive && line.limitIncrease.Text == "10,000"),
            "why it is higher"
        );
        // The next time nothing is explained.
        PopupsScheduler.DismissAll();
        XpsPopupsHelper.Show();
        Assert.True(PopupsScheduler.ContainsPopup(XpsPopup.ID));
    }

    [Fact]
    public void The_last_level_is_full_however_many_points_still_come()
    {
        Host.Frames();
        Server.Control.Push(["updateExpPoints", new JObject { ["exp_points"] = 1_000_000, ["level_up"] = false }]);
        Host.Until(() => SignedIn.User!.total_exp_points == 1_000_000, "the points");
        Host.Frames();
        var level = Scenes.FindAll<ExpsLevel.ExpsLevelRenderer>().First(level => level.Object.IsActive);
        Assert.Equal(("60", 1), (level.levelText.Text, level.backgroundImage.FillAmount));
    }

    [Fact]
    public void A_log_that_cannot_be_had_is_complained_of_once()
    {
        Host.Frames();
        Server.Control.Plan(new("user_xps_limit_logs/info"));
        Server.Control.Plan(new("user_xps_limit_logs") { Status = 500, Times = 3 });
        XpsPopupsHelper.ShowNewPopup();
        Host.Until(() => PopupsScheduler.ContainsPopup("something_went_wrong"), "the complaint");
        PopupsScheduler.Dismiss("something_went_wrong");
        Host.Until(
            () =>
                Scenes.FindAll<XpsLogRenderer>().Any(line => line.Object.IsActive) || PopupsScheduler.ContainsPopup("something_went_wrong"),
            "the log",
            30
        );
        Assert.False(PopupsScheduler.ContainsPopup("something_went_wrong"));
    }

    [Fact]
    public void Points_that_come_after_the_end_of_a_game_are_counted_there_too()
    {
        Host.Frames();
        var popup = new SceneObject("Summary");
        var ending = EndingBody.LayOn(popup, EndingBody.HomeButton());
        PopupsScheduler.LBCanvas.Object.Children.Add(popup);
        ending.Show(Ending.Won, "game_summary.won", new("Stage"));
        Host.Seconds(3);
        ExperienceGain.Add(20);
        Host.Until(() => popup.GetAllInChildren<Label>().Any(label => label.Text == "+20 XP"), "the points");
    }
}
