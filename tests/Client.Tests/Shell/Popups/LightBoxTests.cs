using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Client.Tests.Popups;

public sealed class LightBoxTests : PopupStage
{
    [Fact]
    public void A_tap_beside_closes_the_one_on_top()
    {
        LightBox.ShowLightBox(Plain);
        Assert.Null(LightBox.ShowLightBoxAndReturn(Plain));
        LightBox.ShowMessage("Hello");
        Assert.Equal(["TestsPopup", "GenericLightBox"], LightBox.LightBoxes);
        Host.Click(Beside);
        Assert.Equal((true, false), (IsOnScreen("TestsPopup"), IsOnScreen("GenericLightBox")));
        Host.Click("CloseButton");
        Assert.Empty(LightBox.LightBoxes);
        Host.Click("Below");
        Assert.Equal(1, BelowClicked);
    }

    [Fact]
    public void The_back_key_closes_what_came_last()
    {
        PopupsScheduler.Show(Popup("help"));
        LightBox.ShowLightBox(Plain);
        Host.PressKey(Key.Escape);
        Assert.Empty(LightBox.LightBoxes);
        Assert.False(PopupsScheduler.IsListEmpty());
        LightBox.ShowLightBox(Plain);
        PopupsScheduler.Show(Popup("over_it"));
        Host.PressKey(Key.Escape);
        Assert.Equal((1, false), (LightBox.LightBoxes.Count, IsOnScreen("over_it")));
    }

    [Fact]
    public void What_cannot_be_opened_may_be_tried_again()
    {
        Assert.Null(LightBox.ShowLightBoxAndReturn("No/Such"));
        Assert.Empty(LightBox.LightBoxes);
        var canvas = Scenes.Find("LightBoxCanvas")!;
        canvas.SetActive(false);
        Assert.Null(LightBox.ShowLightBoxAndReturn(Plain));
        canvas.SetActive(true);
        Assert.NotNull(LightBox.ShowLightBoxAndReturn(Plain));
        canvas.DestroyNow();
        LightBox.DismissAll();
        Assert.Empty(LightBox.LightBoxes);
    }
}
