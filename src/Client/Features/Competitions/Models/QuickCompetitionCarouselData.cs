/*
 * Plain data: competitions, the selected index and a flag for a button.
 */
namespace Quorzel.Models;

public class QuickCompetitionCarouselData
{
    public List<Competition>? competitions;
    public int selected_competiton_index;
    public bool show_all_competitions_button;
}
