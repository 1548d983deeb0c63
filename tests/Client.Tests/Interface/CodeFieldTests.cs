/*
 * Types into a code field of four places: an unfinished code is continued at its end wherever the
 * click falls, while a whole one that was shown as wrong gives way to the new digits, so 1234
 * becomes 5678.
 */
using Quorzel.Interface;

namespace Quorzel.Client.Tests.Interface;

public class CodeFieldTests
{
    [Fact]
    public void Whoever_clicks_a_whole_code_types_it_anew()
    {
        using var host = new ClientHost();
        var code = new CodeField("Code", 4);
        code.Transform.Size = new(800, 144);
        Scenes.Place(new SceneObject("Canvas") { Components = { new Canvas() }, Children = { code } });
        host.Frames(2);
        host.Click(code.Object);
        host.Type("12");
        // What is missing comes last, wherever the click was.
        host.Click(code.Object);
        host.Type("34");
        Assert.Equal("1234", code.Component.Text);
        code.Object.Get<CodeBoxes>()!.ShowWrong();
        host.Click(code.Object);
        host.Type("5678");
        Assert.Equal("5678", code.Component.Text);
    }
}
