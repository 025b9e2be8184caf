namespace Fivelane.Content;

/// <summary>People, ghosts, puppets and robots; where only a rolling ball is hit, they look out of the ground.</summary>
sealed class FigureShape : PropShape
{
    public override void Draw(Sketch sketch, Look look)
    {
        var room = sketch.Room;
        if (look.Has("hand"))
        {
            sketch.Mesh.Hand(room.Low, room.High);
            return;
        }
        sketch.Mesh.Figure(new Figure(room.Low, room.High)
        {
            Torso = look.Choice<Torso>("body"),
            Hat = look.Choice<Hat>("hat"),
            Tool = look.Choice<Tool>("holds"),
            Face = look.Choice("face", Face.Slant),
            Girth = look.Number("girth", 0.36f),
            Head = look.Number("head", 0),
            Arms = look.Number("arms", 50),
            Grasp = look.Number("grasp", 0.4f),
        });
    }
}
