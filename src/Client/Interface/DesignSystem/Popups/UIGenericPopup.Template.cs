/*
 * Builds the object tree of the generic popup and hands its parts to the view. Lay creates the
 * texts, sections and buttons, stores them in the view's fields, and adds them to the panel from
 * top to bottom: heading, body, notes, buttons. The parts begin hidden and wait for the view's
 * setters to show them. Views that derive from this one call Lay with their own instance and
 * panel, and may then insert more children.
 */
using Quorzel.Interface;
using Quorzel.Shared.UI.DesignSystem.Buttons;
using Look = Quorzel.Interface.Theme;

[assembly: Template<Quorzel.Shared.UI.DesignSystem.Popups.UIGenericPopup>("UIPopups/UIGenericPopup")]

namespace Quorzel.Shared.UI.DesignSystem.Popups;

public partial class UIGenericPopup : ITemplate
{
    const float SmallestHeader = 36,
        BesideHeader = 112,
        BelowHeader = 8,
        BodyHeight = 176,
        BesideClose = 80;

    public static SceneObject Build() => Lay(new UIGenericPopup(), new PopupPanel("UIGenericPopup", "info"));

    /// <summary>Puts the parts that all views have into a panel.</summary>
    private protected static PopupPanel Lay(UIGenericPopup view, PopupPanel panel, ButtonSize buttons = ButtonSize.Large)
    {
        var (header, title, body, notes) = (Text("Header"), Text("Title"), Text("Body"), Text("Notes"));
        header.LargestSize = Look.Headline1.Size;
        // A long header shrinks from the Headline1 size down to 36 at the least, as it does not
        // wrap.
        header.SmallestSize = SmallestHeader;
        body.Wraps = true;
        var (primary, secondary) = (
            new DesignButton("PrimaryButton") { Size = buttons },
            new DesignButton("SecondaryButton") { Size = buttons, Style = ButtonStyle.Outline }
        );
        // Hidden until ConfigureButton switches them on, so a popup with one action shows one
        // button.
        primary.Object.SetActive(false);
        secondary.Object.SetActive(false);

        view.background = panel.Background;
        // A panel without an icon leaves headerImage null.
        view.headerImage = panel.Icon?.Image;
        (view.header, view.title, view.body, view.notesText) = (header, title, body, notes);
        (view.primaryActionBtn, view.secondaryActionBtn) = (primary.Component, secondary.Component);
        view.headerSection = Section("HeaderSection", header, BesideHeader);
        view.titleSection = Section("TitleSection", title);
        view.bodySection = PopupPanel.Field("BodySection", body.Object);
        view.bodySection.SetActive(false);
        view.bodySection.Get<VerticalGroup>()!.Alignment = Alignment.MiddleCenter;
        // A short body still gets a height of 176; a taller one can grow past it.
        view.bodySection.Components.Add(new LayoutElement { MinHeight = BodyHeight });
        // The field's own rounded image, kept so that custom content can be shown without it.
        view.contentBackground = view.bodySection.Get<RoundedImage>();
        view.buttonsArea = PopupPanel.Buttons(primary, secondary);
        view.buttonsArea.SetActive(false);

        panel.Components.Add(view);
        // The column itself stays active while both sections are hidden, so without an icon it
        // still keeps a height of 80.
        panel.Children.Add(
            new Column("Heading", BelowHeader)
            {
                ExpandsWidth = true,
                Components = { new LayoutElement { MinHeight = panel.Icon is null ? BesideClose : 0 } },
                Children = { view.headerSection, view.titleSection },
            }
        );
        panel.Children.Add(view.bodySection);
        // The notes have no section around them; showing the label is enough.
        panel.Children.Add(notes.Object);
        panel.Children.Add(view.buttonsArea);
        return panel;
    }

    /// <summary>
    /// Label and section are both inactive at first, so both have to be switched on before the text
    /// is seen.
    /// </summary>
    static SceneObject Section(string name, TextLabel label, float beside = 0) =>
        new Column(name)
        {
            Object = { ActiveSelf = false },
            Padding = new(beside, 0),
            ExpandsWidth = true,
            Children = { label.Object },
        };

    // The texts come with their line breaks.
    static Label Text(string name)
    {
        var label = Look.Body1.Label(Look.Ivory);
        label.Wraps = false;
        // The label needs an object of its own before Lay can place it; the object stays reachable
        // through the label.
        _ = new SceneObject(name) { ActiveSelf = false, Components = { label } };
        return label;
    }
}
