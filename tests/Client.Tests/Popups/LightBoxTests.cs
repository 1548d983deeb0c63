/*
 * Opens light boxes in a staged scene and checks how they stack, close and recover, comparing the
 * list LightBox.LightBoxes with what clicks and lookups find on screen.
 */
namespace Quorzel.Client.Tests.Popups;

public sealed class LightBoxTests : PopupStage
{
    [Fact]
    public void A_tap_beside_closes_the_one_on_top()
    {
        LightBox.ShowLightBox(Plain);
        // Plain is already open, so asking for it again yields null and adds no second entry to
        // the list below.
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
    public void What_cannot_be_opened_may_be_tried_again()
    {
        Assert.Null(LightBox.ShowLightBoxAndReturn("No/Such"));
        Assert.Empty(LightBox.LightBoxes);
        var canvas = Scenes.Find("LightBoxCanvas")!;
        // A refusal under an inactive canvas must leave no entry behind, or the later request
        // would fail too.
        canvas.SetActive(false);
        Assert.Null(LightBox.ShowLightBoxAndReturn(Plain));
        canvas.SetActive(true);
        Assert.NotNull(LightBox.ShowLightBoxAndReturn(Plain));
        canvas.DestroyNow();
        LightBox.DismissAll();
        Assert.Empty(LightBox.LightBoxes);
    }
}
