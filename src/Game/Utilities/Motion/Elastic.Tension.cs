namespace Fivelane.Game;

public partial class Elastic
{
    /// <summary>How strongly the value is pulled, per second. Friction lets it grow from nothing over a tenth of its seconds.</summary>
    public sealed class Tension(float value, float friction)
    {
        const float FrictionRate = 10;

        readonly bool hasFriction = friction > 0;
        float value = value, frictionLeft = friction > 0 ? 1 : 0;

        /// <summary>The pull in effect now. With friction every read carries the ramp one frame further.</summary>
        public float Current()
        {
            if (frictionLeft <= 0) return value;
            float result = value * (1 - frictionLeft);
            frictionLeft -= Time.Smooth * FrictionRate / friction;
            return result;
        }

        public void SetValue(float v) => value = v;
        public void RestartFriction() => frictionLeft = hasFriction ? 1 : 0;

        public override string ToString()
        {
            string now = frictionLeft > 0 ? $", friction now: {frictionLeft * 100:0}%" : "";
            return $"Tension: {value:0.00}" + (hasFriction ? $" (friction: {friction:0.00}{now})" : "");
        }
    }
}
