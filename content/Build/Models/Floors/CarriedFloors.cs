namespace Fivelane.Content;

/// <summary>Tiles that the game itself carries to their place, or away from it.</summary>
public sealed class CarriedFloors : IModelSet
{
    public IEnumerable<Model> Models =>
    [
        // Comes down from the second floor, or drops.
        Floor("Base/World/Enemies/56_EnemyFloaterAirFallGround",
            m => Slabs.Place("anim", m, Slabs.UprightTile()).Transform.LocalAngles = Upright.Angles),
        // Rises by three from below.
        Floor("Base/World/Enemies/72_RoadUp", m => Slabs.Place("slab", new SceneObject("part", m), Slabs.Tile(), new(0, 0, 3))),
        // Stands one high on its tile and sinks into it.
        Floor("Base/World/Enemies/58_Level9TakeBack", m => Slabs.Place("block", m, Slabs.Tile())),
        Floor("Base/World/Enemies/73_Level10_TakeBack", m => Slabs.Place("block", m, Slabs.Tile())),
        // Moves ahead of the ball.
        Floor("Pack/World/Level37/Enemies/306_Level37_Forward", m => Slabs.Place("slab", m, Slabs.Tile())),
        // Swing in by half a turn about one of their corners.
        Corner("Pack/World/Level44/Enemies/378_Level44_RightBottom", 1, -1),
        Corner("Pack/World/Level44/Enemies/379_Level44_LeftBottom", -1, -1),
        Corner("Pack/World/Level44/Enemies/380_Level44_RightTop", 1, 1),
        Corner("Pack/World/Level44/Enemies/381_Level44_LeftTop", -1, 1),
    ];

    static Model Floor(string path, Action<SceneObject> build) => new(path, () =>
    {
        var floor = Nodes.Model(path);
        build(floor);
        return floor;
    });

    static Model Corner(string path, int right, int ahead) => Floor(path, m =>
    {
        var corner = new Vector3(right * 0.5f, ahead * 0.5f, 0);
        var holder = new SceneObject("corner", m);
        holder.Transform.LocalPosition = corner;
        Slabs.Place("slab", new SceneObject("altAnim", holder), Slabs.Tile(), -corner);
    });
}
