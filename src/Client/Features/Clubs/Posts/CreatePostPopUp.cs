/*
 * Shows one text area and a post button, and passes the typed text to ClubsActions.CreateNewPost
 * when the button is pressed. Build gives the area's own component to the renderer, so WhenStarted
 * focuses and OnPostClicked reads the very field that is on screen.
 */
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.CreatePostPopUp>("Clubs/CreatePostPopup")]

namespace Quorzel;

/// <summary>Writes a post for the open club.</summary>
sealed class CreatePostPopUp : GenericPopupRenderer, ITemplate
{
    const float TextHeight = 420;

    public required TextField text { get; init; }

    public static SceneObject Build()
    {
        var area = new TextArea("PostText", TextHeight) { Term = "inclub.posts.say" };
        var popup = new CreatePostPopUp { text = area.Component };
        return new PopupPanel("CreatePost", "edit")
        {
            Components = { popup },
            Children =
            {
                PopupPanel.Header("inclub.posts.new"),
                area,
                new DesignButton("Post") { Term = "inclub.posts.post", Clicked = { popup.OnPostClicked } },
            },
        };
    }

    public void OnPostClicked()
    {
        // Trim only decides whether there is anything to send: "  " is dropped, while " hi " is
        // passed on with its spaces.
        if (text.Text.Trim() != "")
            ClubsActions.CreateNewPost(text.Text);
    }

    protected override void WhenStarted() => text.Focus();
}
