/*
 * Sets the look of a captioned line and makes or removes cells through UIResourceCreator.
 * UILineCtrl makes its line with CreateUILineOne and passes its own calls on to the setters here.
 * Both creating methods can return null, so callers have to check.
 */
using System.Numerics;

namespace Brimwold;

/// <summary>Lines with a caption, and other cells from templates.</summary>
public static class LineCells
{
    extension(UILineCtrlOne one)
    {
        public void SetText(string s) => one.text.Value = s;
        public void SetFontSize(int size) => one.text.Px = size;
        public void SetColor(Color color) => one.text.Color = color;
        // Replaces the whole position, so x goes back to 0.
        public void SetY(float y) => one.Node.Box!.AnchoredPosition = new(0, y);

        /// <summary>Between the caption and each line.</summary>
        public void SetInterval(float interval) => one.Node.GetOrAdd<Row>().Gap = new(interval);

        /// <summary>Between each line and the edge.</summary>
        public void SetOutInterval(float interval) => one.Node.Box!.Pad = new(interval, 0, interval, 0);
    }

    extension(UIResourceCreator)
    {
        public static EquipOneCtrl? CreateEquipOneScaled(Node parent, Vector3 scale)
        {
            var cell = UIResourceCreator.CreateEquipOne();
            // Only a cell that was really made is put under the parent.
            if (cell != null) GameTools.SetParentByScale(cell.Node, parent, scale);
            return cell;
        }

        public static UILineCtrlOne? CreateUILineOne(Node? parent = null) => UIResourceCreator.GetUIComponent<UILineCtrlOne>("UI/Common/UILineOne", parent);

        public static void DestroyObject(Node? node)
        {
            // Passes over null and a node that is already destroyed.
            if (node.Alive()) node.Destroy();
        }
    }
}
