/*
 * Types into a TextField and checks that the HarfBuzzText beside it holds the same text at once,
 * with the field's horizontal alignment but set at the bottom.
 */
using Quorzel.Interface;

namespace Quorzel.Client.Tests.Interface;

public class TypedCopyTests
{
    [Theory]
    [InlineData(TextAlignment.TopCenter, TextAlignment.BottomCenter)]
    [InlineData(TextAlignment.MidlineRight, TextAlignment.BottomRight)]
    public void What_is_typed_stands_there_twice_in_the_same_frame(TextAlignment typed, TextAlignment copied)
    {
        using var host = new ClientHost();
        // The copy starts at BottomLeft, which neither case expects, so an alignment that was not
        // carried over would show.
        var (field, copy) = (
            new TextField { View = new TextFieldView { Alignment = typed } },
            new HarfBuzzText { Alignment = TextAlignment.BottomLeft }
        );
        Scenes.Place(
            new()
            {
                Components = { field, new InputFieldTextCopyHarfBuzz() },
                Children =
                {
                    new SceneObject { Components = { field.View } },
                    new SceneObject { Components = { copy } },
                },
            }
        );
        host.Frames();
        field.Focus();
        host.Type("سلام");
        Assert.Equal(("سلام", copied), (copy.Text, copy.Alignment));
    }
}
