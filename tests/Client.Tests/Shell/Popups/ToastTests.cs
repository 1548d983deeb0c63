/*
 * Checks the short messages that come up over the screen: plain toasts, toasts with a close
 * button, banners and toasts placed in the world. Start makes a host and the LightBoxCanvas; Shown
 * lists the texts of that canvas's children in their order, so it has to exist before Shown is
 * asked. Time passes only when a test runs the host, and so the seconds given decide what is still
 * there.
 */
using System.Numerics;
using SkiaSharp;

namespace Quorzel.Client.Tests.Popups;

public class ToastTests
{
    const string Canvas = "LightBoxCanvas";

    [Fact]
    public void A_new_text_takes_the_place_of_the_last_and_goes_by_itself()
    {
        using var host = Start();
        ToastMessage.ShowText("first");
        var toast = ToastMessage.ShowText("second")!;
        Assert.Equal(["second"], Shown());
        host.Seconds(1);
        ToastMessage.ToastAMessage("third");
        host.Frames();
        Assert.Equal(["third"], Shown());
        host.Seconds(2.8);
        Assert.Empty(Shown());
        // A destroyed object equals null by its own == although the variable still refers to it,
        // so Assert.Null would not do.
        Assert.True(toast == null);
    }

    [Fact]
    public void Those_with_a_close_button_stay_together_until_closed_or_late()
    {
        using var host = Start();
        var canvas = Scenes.Find(Canvas)!.Transform;
        ToastMessage.Show("long", canvas, 8);
        ToastMessage.Show("short", canvas, 3);
        Assert.Equal(["long", "short"], Shown());
        host.Seconds(0.5);
        // The newest toast is the last child, so this closes "short" and leaves "long".
        host.Click(canvas.Object.Children[^1].Find("Close")!);
        host.Seconds(0.5);
        Assert.Equal(["long"], Shown());
        // About four seconds after it was shown "long" has gone too, so its 8 does not mean eight
        // seconds on the screen.
        host.Seconds(3);
        Assert.Empty(Shown());
    }

    [Theory]
    [InlineData("English", "It will rain", "all day in the north and in the west, and again on the next.")]
    [InlineData("Arabic", "سيهطل المطر", "طوال اليوم في الشمال والغرب، ثم يعود في اليوم التالي.")]
    public void A_long_one_stays_in_the_window_and_is_read_from_its_start(string language, string start, string rest)
    {
        using var host = Start();
        StorageHelper.WriteStorage(StorageHelper.LanguageKey, language);
        var toast = ToastMessage.ShowText(I18n.RTL($"{start} {rest} {rest}"))!;
        host.Frames(2);
        Assert.InRange(toast.Transform.Size.X, 300, 1080);
        // The label's text is already broken into lines. In Arabic the start of the sentence is
        // found at the end of the first line, in English at its beginning; a wrong order of lines
        // would put it elsewhere.
        var first = TextOf(toast).Split('\n')[0];
        Assert.Equal(I18n.RTL(start), language == "Arabic" ? first[^start.Length..] : first[..start.Length]);
    }

    [Fact]
    public void A_banner_does_its_work_and_goes()
    {
        using var host = Start();
        var taps = 0;
        IOSNotificationManager.ToastIOSNotification("older");
        IOSNotificationManager.ToastIOSNotification("newer", () => taps++);
        var panel = Scenes.Find("Notification Panel")!;
        // Newer banners stand before older ones, unlike toasts with a close button. A tap runs the
        // banner's action and removes that banner alone.
        Assert.Equal(["newer", "older"], panel.Children.Select(TextOf));
        host.Click(panel.Children[0].Find("Text")!);
        host.Seconds(0.5);
        Assert.Equal(1, taps);
        Assert.Equal(["older"], panel.Children.Select(TextOf));
    }

    [Fact]
    public void One_in_the_world_stands_where_it_is_told()
    {
        using var host = Start();
        ToastMessage.ShowDynamicToast("+250", new Vector3(1, 2, 0), 2, SKColors.Gold);
        var toast = Scenes.Find("DynamicToast(Clone)")!;
        Assert.Equal((new Vector3(1, 2, 0), 2), (toast.Transform.Position, toast.Transform.LocalScale.X));
        // Without a position the toast stands at (1, 1, 1), whatever its scale.
        Assert.Equal(Vector3.One, ToastMessage.ShowDynamicToast("beside the middle", 2).Transform.Position);
        host.Seconds(1);
        host.Until(() => toast == null, "the toast to go");
    }

    static ClientHost Start()
    {
        var host = new ClientHost();
        Resources.Register(typeof(Toast).Assembly);
        Scenes.Place(new SceneObject(Canvas) { Components = { new Canvas(), new CanvasScaler() } });
        return host;
    }

    /// <summary>
    /// Takes for granted that a label lies somewhere in the toast; a child of the canvas without
    /// one would make Shown fail.
    /// </summary>
    static string TextOf(SceneObject toast) => toast.GetInChildren<TextLabel>()!.Text;

    static IEnumerable<string> Shown() => Scenes.Find(Canvas)!.Children.Select(TextOf);
}
