using System.Numerics;

namespace Quorzel.Client.Tests.Texts;

public class MirroringTests : IDisposable
{
    static readonly Vector3 turned = new(-1, 1, 1);

    readonly ClientHost host = new();
    readonly Label title = new() { Alignment = TextAlignment.MiddleLeft };
    readonly Label logo = new() { Alignment = TextAlignment.TopLeft };
    readonly RichLabel body = new() { Alignment = TextAlignment.MidlineLeft };
    readonly HorizontalGroup row = new() { Alignment = Alignment.LowerLeft };

    public void Dispose() => host.Dispose();

    SceneObject Screen(Component mirror, string language)
    {
        StorageHelper.WriteStorage(StorageHelper.LanguageKey, language);
        return Scenes.Place(
            new SceneObject("Screen")
            {
                Components = { mirror },
                Children =
                {
                    new SceneObject { Components = { title } },
                    new SceneObject { Components = { logo } },
                    new SceneObject { Components = { body } },
                    new SceneObject { Components = { row } },
                },
            }
        );
    }

    [Fact]
    public void A_screen_is_turned_and_its_texts_stay_readable()
    {
        var screen = Screen(
            new RTL
            {
                reverseRichTexts = true,
                reverseLayout = true,
                ignoreReversingList = { logo },
            },
            "Arabic"
        );
        Assert.Equal(turned, screen.Transform.LocalScale);
        Assert.Equal((turned, TextAlignment.MiddleRight), (title.Transform.LocalScale, title.Alignment));
        Assert.Equal((Vector3.One, TextAlignment.TopLeft), (logo.Transform.LocalScale, logo.Alignment));
        Assert.Equal((turned, TextAlignment.MidlineLeft), (body.Transform.LocalScale, body.Alignment));
        Assert.Equal((turned, Alignment.LowerRight), (row.Transform.LocalScale, row.Alignment));
        // A copy of what is turned already stays as it is.
        Assert.Equal(turned, screen.Copy().Transform.LocalScale);
    }

    [Fact]
    public void Shown_again_a_screen_is_not_turned_back()
    {
        var screen = Screen(new RTLOnEnable { reverseRichTexts = true, reverseRichTexts_Midline = true }, "Arabic");
        screen.SetActive(false);
        screen.SetActive(true);
        Assert.Equal(turned, screen.Transform.LocalScale);
        Assert.Equal((turned, TextAlignment.MidlineRight), (body.Transform.LocalScale, body.Alignment));
    }

    [Fact]
    public void English_screens_stay_as_they_were_laid_out()
    {
        var screen = Screen(new RTL { reverseRichTexts = true, reverseLayout = true }, "English");
        Assert.Equal(Vector3.One, screen.Transform.LocalScale);
        Assert.Equal((Vector3.One, TextAlignment.MiddleLeft), (title.Transform.LocalScale, title.Alignment));
    }
}
